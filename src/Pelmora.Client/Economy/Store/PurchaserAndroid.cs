namespace Pelmora.Client;

/// <summary>
/// The link to the store. It never credits diamonds: it hands each paid purchase to the server until that answers with the product,
/// and only then confirms it to the store.
/// </summary>
public sealed class PurchaserAndroid : SingleComponent<PurchaserAndroid>, IStoreListener
{
    /// <summary>Of each kind, regular and sale.</summary>
    public const int Packs = 6;

    public DeferredPurchaseWindow? deferredPurchaseWindow;

    /// <summary>The box that says so.</summary>
    private const string Undelivered = "disconnected";

    private const string PaymentPath = "/ssd/GP/Pelmora/payment.php";
    private const double BetweenAttempts = 5;
    private const double TimeoutSeconds = 20;
    private const int BalanceRounds = 10;

    private static readonly string[] productIDs =
        [.. ((string[])["item", "item_sale"]).SelectMany(static kind => Enumerable.Range(1, Packs).Select(n => $"{kind}{n}"))];

    private static IStoreController? m_StoreController;
    private static IStoreExtensions? m_StoreExtensionProvider;

    private readonly Dictionary<string, Routine?> runningValidations = new(StringComparer.Ordinal);

    /// <summary>The player knows that a payment hasn't come through yet.</summary>
    private bool isTold;

    public IStore Store { get; set; } = null!;

    public static string Md5Sum(string text) => GameManager.Md5Sum(text);

    /// <summary>Asks for the balance once a second for a while: the server may need a moment to credit a purchase.</summary>
    public static IEnumerator UpdateBalance()
    {
        for (int round = 0; round < BalanceRounds; round++)
        {
            yield return Wait.Seconds(1);
            SocketDataCommunication.Send("updateBalance");
        }
    }

    public bool IsInitialized() => m_StoreController is not null && m_StoreExtensionProvider is not null;

    public void InitializePurchasing()
    {
        if (!IsInitialized())
        {
            Log.Info("PurchaserAndroid Initialize");
            Store.Initialize(this, productIDs);
        }
    }

    /// <summary>Finishes what an earlier run has left, without the player having to open a shop for it.</summary>
    public void ResumePurchases()
    {
        if (Store.HasUnconfirmed)
        {
            InitializePurchasing();
        }
    }

    public void BuyConsumable(string productId) => BuyProductID(productId);

    public void BuyProductID(string productId)
    {
        if (!IsInitialized())
        {
            Log.Warn("BuyProductID FAIL. Not initialized.");
        }
        else if (m_StoreController!.WithID(productId) is { IsAvailable: true } product)
        {
            Log.Info("Purchasing product " + product.ID);
            m_StoreController.InitiatePurchase(product);
        }
        else
        {
            Log.Warn("BuyProductID: FAIL. Not purchasing product, either is not found or is not available for purchase");
        }
    }

    /// <summary>Empty for what the store doesn't sell, and while it isn't ready.</summary>
    public string GetPrice(string productId) => OnSale(productId)?.PriceText ?? "";

    /// <inheritdoc cref="GetPrice"/>
    public string GetCurrency(string productId) => OnSale(productId)?.Currency ?? "";

    public void OnInitialized(IStoreController controller, IStoreExtensions extensions) =>
        (m_StoreController, m_StoreExtensionProvider) = (controller, extensions);

    public void OnInitializeFailed(InitializationFailureReason reason) =>
        Log.Warn("OnInitializeFailed InitializationFailureReason:" + reason);

    public PurchaseProcessingResult ProcessPurchase(StoreProduct product)
    {
        string token = product.TransactionID;
        if (!runningValidations.ContainsKey(token))
        {
            runningValidations[token] = StartRoutine(ValidatePurchaseToken(token, product.ID));
        }

        return PurchaseProcessingResult.Pending;
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        Log.Info($"OnPurchaseFailed: FAIL. Product: '{product.ID}', PurchaseFailureReason: {reason}");
        if (m_StoreExtensionProvider?.AwaitsPayment != true)
        {
            // Behind a deferral that still waits in the queue.
            DoOnMainThread.ExecuteOnMainThread.Enqueue(CloseWaitingWindow);
        }
    }

    public void OnPurchaseDeferred(StoreProduct product) => DoOnMainThread.ExecuteOnMainThread.Enqueue(() =>
    {
        if (!deferredPurchaseWindow.Exists())
        {
            GUIManager.Open<DeferredPurchaseWindow>(window => deferredPurchaseWindow = window);
        }
    });

    /// <summary>Posts a purchase until the server answers with a product. There is no last attempt: it is paid for.</summary>
    public IEnumerator ValidatePurchaseToken(string purchaseToken, string productId)
    {
        for (int attempt = 1; ; attempt++)
        {
            Log.Info($"ValidatePurchaseToken attempt: {attempt}");
            using (WebRequest post = Post(purchaseToken, productId))
            {
                double end = Frame.RealTime + TimeoutSeconds;
                yield return Wait.Until(() => post.IsDone || Frame.RealTime >= end);
                if (Credited(post, productId) is { } product)
                {
                    m_StoreController!.ConfirmPendingPurchase(product);
                    StartRoutine(UpdateBalance());
                    runningValidations.Remove(purchaseToken);
                    if (runningValidations.Count == 0)
                    {
                        isTold = false;
                        GUIManager.instance?.EndOffer(Undelivered, "");
                    }

                    yield break;
                }
            }

            yield return Wait.Seconds(BetweenAttempts);
        }
    }

    protected override void Created()
    {
        base.Created();
        (m_StoreController, m_StoreExtensionProvider) = (null, null);
        Store = Object.Add<LocalStore>();
    }

    private static WebRequest Post(string purchaseToken, string productId)
    {
        string signature = SocketDataCommunication.instance.queryvars?.TextOf("sig_server_generated") ?? "";
        return WebRequest.PostForm(
            $"{GameManager.secureType}://{GameManager.domain}{PaymentPath}",
            ("purchaseToken", purchaseToken),
            ("productId", productId),
            ("user_id", GameManager.user_id),
            ("platform", GameManager.platform),
            ("sig_server_generated", signature),
            ("hash", Md5Sum($"{GameManager.platform}_{signature}_{GameSettings.Current.Salt}")));
    }

    /// <summary>The product that the server has credited, or null when it has to be asked again.</summary>
    private StoreProduct? Credited(WebRequest post, string posted)
    {
        if ((post.IsDone ? post.Error : "Request timeout") is { } error)
        {
            Log.Warn("the payment was not taken: " + error);
            if (!isTold && GUIManager.instance is not null)
            {
                isTold = true;
                Notices.Box(() => "Error: " + error, Undelivered);
            }

            return null;
        }

        CloseWaitingWindow();
        string named = Json.TryParse(post.Text, out Json? reply) ? reply.TextOf("productId") : "";
        if (m_StoreController?.WithID(named) is not { } product)
        {
            Log.Warn("the answer to a payment names no product of the store");
            return null;
        }

        Log.Info("productID: " + named);
        if (named != posted)
        {
            Log.Warn($"{posted} was paid, {named} is confirmed");
        }

        return product;
    }

    private void CloseWaitingWindow() => deferredPurchaseWindow.Alive()?.close();

    private StoreProduct? OnSale(string productId)
    {
        InitializePurchasing();
        return m_StoreController?.WithID(productId) is { IsAvailable: true } product ? product : null;
    }
}
