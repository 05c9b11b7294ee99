/** Words that several groups of test ids share. */
export const ID_CONSTANTS = {
  ALERT_MODAL: 'alertModal',
  BILLS_HISTORY: 'billsHistory',
  CHANGE_PASSWORD: 'changePassword',
  CREATE_FORM: 'createForm',
  FIELDS: 'fields',
  INPUT: 'input',
  NEWS_MODAL: 'newsModal',
  PAGINATOR: 'paginator',
  PANEL: 'panel',
  PAYMENTS_HISTORY: 'paymentsHistory',
  SHORTCUT: 'shortcut',
  SIGN_UP_SUMMARY: 'signUpSummary',
  TECHNICAL_STATUS_VIEW: 'technicalStatusView',
  WALKTHROUGH: 'walkthrough',
  WALKTHROUGH_STEP: 'walkthroughStep',
} as const

/** Stable identifiers for interface tests. An id that ends in a dot is a stem: its user appends the item's key. */
export const TEST_IDS = {
  AboutUs: {
    versionCard: 'AboutUs.versionCard',
  },
  AccountsAdministration: {
    option: 'AccountsAdministration.option.',
  },
  AccountConfiguration: {
    accountDataCard: {
      button: 'AccountConfiguration.accountDataCard.button.',
      label: 'AccountConfiguration.accountDataCard.label.',
      link: 'AccountConfiguration.accountDataCard.link',
      status: 'AccountConfiguration.accountDataCard.status.',
      value: 'AccountConfiguration.accountDataCard.value.',
    },
    deleteAccount: {
      button: 'AccountConfiguration.deleteAccount.button',
    },
    updateAliasModal: {
      input: 'AccountConfiguration.updateAliasModal.input',
    },
  },
  AccountAssociationWorkflow: {
    accountAssociationInput: 'AccountAssociationWorkflow.accountAssociationInput.',
    accountSelection: {
      accountItem: 'AccountAssociationWorkflow.accountSelection.accountItem.',
      editAccount: {
        button: 'AccountAssociationWorkflow.accountSelection.editAccount.button.',
        relationship: {
          selector: 'AccountAssociationWorkflow.accountSelection.editAccount.relationship.selector',
        },
        alias: {
          input: 'AccountAssociationWorkflow.accountSelection.editAccount.alias.input',
        },
      },
      editAllAccounts: {
        button: 'AccountAssociationWorkflow.accountSelection.editAllAccounts.button',
      },
      searchField: 'AccountAssociationWorkflow.accountSelection.searchField',
      selectAllAccounts: {
        button: 'AccountAssociationWorkflow.accountSelection.selectAllAccounts.button',
      },
    },
    confirmAccounts: {
      backToDashboard: 'AccountAssociationWorkflow.confirmAccounts.backToDashboard',
      summary: 'AccountAssociationWorkflow.confirmAccounts.summary',
    },
    selectAssociationMethod: 'AccountAssociationWorkflow.selectAssociationMethod.',
  },
  AccountSelectionList: {
    accountItem: 'AccountSelectionList.accountItem.',
    filter: {
      button: 'AccountSelectionList.filter.button',
    },
    searchField: 'AccountSelectionList.searchField',
  },
  accountSelector: {
    address: 'accountSelector.address',
    arrowButton: 'accountSelector.arrowButton',
    city: 'accountSelector.city',
    socialRateBadge: 'accountSelector.socialRateBadge',
  },
  AuthConfirmation: {
    validatedEmail: {
      title: 'AuthConfirmation.validatedEmail.title',
      subtitle: 'AuthConfirmation.validatedEmail.subtitle',
    },
  },
  AuthEmailValidation: {
    email: {
      input: 'AuthEmailValidation.email.input',
    },
    socialTag: {
      email: 'AuthEmailValidation.socialTag.email',
    },
  },
  AuthPasswordRecovery: {
    email: {
      input: 'AuthPasswordRecovery.email.input',
    },
  },
  AuthWelcome: {
    logInButtonText: 'AuthWelcome.logInButtonText',
    newFlowWelcomeText: 'AuthWelcome.newFlowWelcomeText',
    registerButtonText: 'AuthWelcome.registerButtonText',
    storedUser: {
      button: 'AuthWelcome.storedUser.button',
    },
    anotherUserButton: 'AuthWelcome.anotherUserButton',
  },
  Biometric: {
    biometricLoginButton: 'Biometric.biometricLoginButton',
    anotherUserButton: 'Biometric.anotherUserButton',
  },
  authInfoSection: {
    externalLink: 'authInfoSection.externalLink',
  },
  authLayout: {
    submitButton: '.authLayout.submitButton',
  },
  authOptions: {
    fedButton: 'authOptions.fedButton',
  },
  authWorkflow: {
    backButton: 'authWorkflow.backButton',
    nextButton: 'authWorkflow.nextButton',
  },
  billDetails: {
    actionCard: 'BillDetails.actionCard',
    actionModal: 'BillDetails.actionModal',
    detailToggle: 'BillDetails.detailToggle.',
    downloadButton: 'BillDetails.downloadButton',
    title: 'BillDetails.title',
    table: {
      totalToPay: {
        label: 'BillDetails.table.totalToPay.label',
        value: 'BillDetails.table.totalToPay.value',
      },
      header: {
        bill: {
          label: 'BillDetails.table.header.bill.label',
          value: 'BillDetails.table.header.bill.value',
        },
        issuedOn: {
          label: 'BillDetails.table.header.issuedOn.label',
          value: 'BillDetails.table.header.issuedOn.value',
        },
      },
      mainBillData: {
        holderName: 'BillDetails.table.mainBillData.holderName',
        address: 'BillDetails.table.mainBillData.address',
        clientNumber: 'BillDetails.table.mainBillData.clientNumber',
        period: {
          label: 'BillDetails.table.mainBillData.period.label',
          value: 'BillDetails.table.mainBillData.period.value',
        },
        status: 'BillDetails.table.mainBillData.status.',
      },
    },
    chartDetail: {
      amount: 'BillDetails.chartDetail.amount',
      detailTable: 'BillDetails.chartDetail.detailTable',
      pieChart: 'BillDetails.chartDetail.pieChart',
    },
  },
  codeValidation: {
    openMail: 'codeValidation.openMail',
    resend: 'codeValidation.resend',
  },
  billsAndPayments: {
    billsTab: 'billsAndPayments.billsTab',
    paymentsTab: 'billsAndPayments.paymentsTab',
  },
  billsHistory: {
    detailButton: 'billsHistory.detailButton',
    downloadButton: 'billsHistory.downloadButton',
    downloadMenu: 'billsHistory.downloadMenu',
    downloadExcel: 'billsHistory.downloadExcel',
    title: 'billsHistory.title',
  },
  ContactData: {
    changeAlias: 'ContactData.changeAlias',
    changePassword: {
      currentPassword: 'ContactData.changePassword.currentPassword',
      newPassword: 'ContactData.changePassword.newPassword',
      repeatNewPassword: 'ContactData.changePassword.repeatNewPassword',
    },
    changePhone: 'ContactData.changePhone',
    options: 'ContactData.options.',
    validatePhone: {
      resendCode: 'ContactData.validatePhone.resendCode',
      validationCode: 'ContactData.validatePhone.validationCode',
    },
  },
  CustomerSupport: {
    createForm: {
      addressAccountSelection: {
        option: 'CustomerSupport.createForm.addressAccountSelection.option.',
        searchField: 'CustomerSupport.createForm.addressAccountSelection.searchField',
      },
      procedureNameSelection: {
        option: 'CustomerSupport.createForm.procedureNameSelection.option.',
      },
      procedureTypeSelection: {
        cardOption: 'CustomerSupport.createForm.procedureTypeSelection.cardOption.',
      },
    },
    formResponseList: {
      button: 'CustomerSupport.formResponseList.button.',
      form: 'CustomerSupport.formResponseList.form.',
      withoutData: 'CustomerSupport.formResponseList.withoutData',
    },
    oneWayCustomerSupport: 'CustomerSupport.oneWayCustomerSupport.',
    procedures: 'CustomerSupport.procedures.',
    claims: 'CustomerSupport.claims.',
    technicalStatusView: {
      claims: {
        all: 'CustomerSupport.technicalStatusView.claims.all',
        closed: 'CustomerSupport.technicalStatusView.claims.closed',
        new: 'CustomerSupport.technicalStatusView.claims.new',
        ongoing: 'CustomerSupport.technicalStatusView.claims.ongoing',
      },
      technicalStatus: {
        card: 'CustomerSupport.technicalStatusView.technicalStatus.card',
      },
      lastClaim: {
        card: 'CustomerSupport.technicalStatusView.lastClaim.card',
        cancel: {
          button: 'CustomerSupport.technicalStatusView.lastClaim.cancel.button',
        },
        reiterate: {
          button: 'CustomerSupport.technicalStatusView.lastClaim.reiterate.button',
        },
      },
    },
  },
  Dashboard: {
    accountSelector: {
      skeletonLoader: {
        container: 'Dashboard.accountSelector.skeletonLoader.container',
      },
    },
    accountStatus: {
      skeletonLoader: {
        action: 'Dashboard.accountStatus.skeletonLoader.action',
        body: 'Dashboard.accountStatus.skeletonLoader.body',
        container: 'Dashboard.accountStatus.skeletonLoader.container',
      },
    },
    addAccount: 'Dashboard.addAccount',
    addressSelector: {
      skeletonLoader: {
        container: 'Dashboard.addressSelector.skeletonLoader.container',
      },
    },
    consumptionEvolution: {
      skeletonLoader: {
        container: 'Dashboard.consumptionEvolution.skeletonLoader.container',
      },
    },
    consumptionIndicators: {
      skeletonLoader: {
        container: 'Dashboard.consumptionIndicators.skeletonLoader.container',
      },
    },
    lastBill: {
      amount: 'Dashboard.lastBill.amount',
      billsHistory: 'Dashboard.lastBill.billsHistory',
      billDetail: 'Dashboard.lastBill.billDetail',
      container: 'Dashboard.lastBill.container',
      downloadBill: 'Dashboard.lastBill.downloadBill',
      expirationDate: 'Dashboard.lastBill.expirationDate',
      issueDate: 'Dashboard.lastBill.issueDate',
      skeletonLoader: {
        action: 'Dashboard.lastBill.skeletonLoader.action',
        body: 'Dashboard.lastBill.skeletonLoader.body',
        container: 'Dashboard.lastBill.skeletonLoader.container',
        header: 'Dashboard.lastBill.skeletonLoader.header',
      },
      statusBadge: 'Dashboard.lastBill.statusBadge',
    },
    messageNoAccounts: 'Dashboard.messageNoAccounts',
    ordersList: {
      skeletonLoader: {
        actionButtonCard: 'Dashboard.ordersList.skeletonLoader.actionButtonCard',
        container: 'Dashboard.ordersList.skeletonLoader.container',
      },
    },
    quickActionsRow: {
      skeletonLoader: {
        container: 'Dashboard.quickActionsRow.skeletonLoader.container',
      },
    },
  },
  DigitalInvoiceManagement: {
    accountItem: {
      card: 'DigitalInvoiceManagement.accountItem.card.',
    },
    filter: {
      button: 'DigitalInvoiceManagement.filter.button',
    },
    manageEBillDotMenu: {
      addAccesion: 'DigitalInvoiceManagement.manageEBillDotMenu.addAccesion',
      deleteAccesion: 'DigitalInvoiceManagement.manageEBillDotMenu.deleteAccesion',
      editAccesion: 'DigitalInvoiceManagement.manageEBillDotMenu.editAccesion',
    },
    searchField: 'DigitalInvoiceManagement.searchField',
  },
  fields: {
    customField: 'fields.customField.',
    documentType: 'fields.documentType',
    gender: 'fields.gender',
    input: {
      chosenAlias: 'fields.input.chosenAlias',
      clientNumber: 'fields.input.clientNumber',
      document: 'fields.input.document.',
      email: 'fields.input.email',
      emailConfirmation: 'fields.input.emailConfirmation',
      lastName: 'fields.input.lastName',
      name: 'fields.input.name',
      phoneNumber: 'fields.input.phoneNumber',
      validationCode: 'fields.input.validationCode',
    },
    notifications: 'fields.notifications',
    privacyPolicy: 'fields.privacyPolicy',
    termsAndConditions: 'fields.termsAndConditions',
  },
  footer: {
    shortcuts: {
      skeletonLoader: {
        container: 'footer.shortcuts.skeletonLoader.container',
      },
    },
  },
  identityValidation: {
    option: 'identityValidation.option',
  },
  infoSection: {
    label: 'infoSection.label',
  },
  ManageEBilling: {
    addEmail: 'ManageEBilling.addEmail',
    editEmail: 'ManageEBilling.editEmail',
    email: {
      card: 'ManageEBilling.email.card',
    },
  },
  ManageEbillingWorkflow: {
    confirmEmailTable: {
      backButton: 'ManageEbillingWorkflow.confirmEmailTable.backButton',
      summary: 'ManageEbillingWorkflow.confirmEmailTable.summary',
      termsAndConditions: 'ManageEbillingWorkflow.confirmEmailTable.termsAndConditions',
    },
    emailSelection: {
      addEmail: 'ManageEbillingWorkflow.emailSelection.addEmail',
      card: 'ManageEbillingWorkflow.emailSelection.card',
      editEmail: 'ManageEbillingWorkflow.emailSelection.editEmail',
    },
  },
  navigationTopbar: {
    backButton: 'navigationTopbar.backButton',
    dotsMenu: 'navigationTopbar.dotsMenu',
    label: 'navigationTopbar.label',
  },
  newsModal: {
    description: 'newsModal.description',
    neverShowAgain: 'newsModal.neverShowAgain',
    nextButton: 'newsModal.nextButton',
    previousButton: 'newsModal.previousButton',
  },
  paginator: {
    select: 'paginator.select',
    nextButton: 'paginator.nextButton',
    prevButton: 'paginator.prevButton',
    page: 'paginator.page',
  },
  paymentsHistory: {
    paymentCard: 'paymentsHistory.paymentCard',
    paymentStatus: 'paymentsHistory.paymentStatus',
    dialog: 'paymentsHistory.dialog',
    title: 'paymentsHistory.title',
    downloadExcel: 'paymentsHistory.downloadExcel',
  },
  Profile: {
    logOut: 'Profile.logOut',
    option: 'Profile.option.',
    quickActionsRow: {
      skeletonLoader: {
        container: 'Profile.quickActionsRow.skeletonLoader.container',
      },
    },
  },
  SecondaryDocumentValidationWorkflow: {
    blockingModal: {
      doneButton: 'SecondaryDocumentValidationWorkflow.blockingModal.doneButton',
      message: 'SecondaryDocumentValidationWorkflow.blockingModal.message',
      modal: 'SecondaryDocumentValidationWorkflow.blockingModal.modal',
    },
    container: 'SecondaryDocumentValidationWorkflow.container',
    nextButton: 'SecondaryDocumentValidationWorkflow.nextButton',
    returnButton: 'SecondaryDocumentValidationWorkflow.returnButton',
    validationForm: {
      banner: 'SecondaryDocumentValidationWorkflow.validationForm.banner',
      documentNumberField: 'SecondaryDocumentValidationWorkflow.validationForm.documentNumberField',
      form: 'SecondaryDocumentValidationWorkflow.validationForm.form',
      infoButton: 'SecondaryDocumentValidationWorkflow.validationForm.infoButton',
      secondaryDocumentNumberField:
        'SecondaryDocumentValidationWorkflow.validationForm.secondaryDocumentNumberField',
      tooltipModal: {
        container: 'SecondaryDocumentValidationWorkflow.validationForm.tooltipModal.container',
        imageOne: 'SecondaryDocumentValidationWorkflow.validationForm.tooltipModal.imageOne',
        imageTwo: 'SecondaryDocumentValidationWorkflow.validationForm.tooltipModal.imageTwo',
      },
    },
    validationOutcome: {
      header: 'SecondaryDocumentValidationWorkflow.validationOutcome.header',
      statusMessage: 'SecondaryDocumentValidationWorkflow.validationOutcome.statusMessage',
    },
    validationSummary: {
      banner: 'SecondaryDocumentValidationWorkflow.validationSummary.banner',
      body: 'SecondaryDocumentValidationWorkflow.validationSummary.body',
      container: 'SecondaryDocumentValidationWorkflow.validationSummary.container',
      subtitle: 'SecondaryDocumentValidationWorkflow.validationSummary.subtitle',
      title: 'SecondaryDocumentValidationWorkflow.validationSummary.title',
    },
  },
  signUpSummary: {
    container: 'signUpSummary.container',
    title: 'signUpSummary.title',
    subtitle: 'signUpSummary.subtitle',
  },
  shortcut: {
    actionButton: 'shortcut.actionButton.',
    panel: {
      cancel: 'shortcut.panel.cancel',
      edit: 'shortcut.panel.edit',
      subtitle: 'shortcut.panel.subtitle',
      title: 'shortcut.panel.title',
    },
  },
  snackbar: {
    container: 'snackbar.container',
    button: 'snackbar.button',
  },
  tabBar: {
    bar: 'tabBar.bar',
    routeIcon: 'tabBar.routeIcon',
  },
  unifiedAuth: {
    emailField: 'unifiedAuth.emailField',
    passwordField: 'unifiedAuth.passwordField',
    passwordRecoveryButton: 'unifiedAuth.passwordRecoveryButton',
    userRecoveryButton: 'unifiedAuth.userRecoveryButton',
  },
  userRecoveryLink: {
    userRecoveryLink: 'userRecoveryLink.newFlowRecoveryUserLink',
    userRecoveryTitle: 'userRecoveryLink.newFlowRecoveryUserTitle',
  },
  walkthrough: {
    checkbox: 'walkthrough.checkbox',
    closeButton: 'walkthrough.closeButton',
    description: 'walkthrough.description',
    nextButton: 'walkthrough.nextButton',
    previousButton: 'walkthrough.previousButton',
    title: 'walkthrough.title',
  },
  walkthroughStep: {
    closeButton: 'walkthroughStep.closeButton',
    description: 'walkthroughStep.description',
    nextButton: 'walkthroughStep.nextButton',
    previousButton: 'walkthroughStep.previousButton',
    title: 'walkthroughStep.title',
  },
} as const
