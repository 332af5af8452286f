namespace Pelmora.Client;

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
}

public enum PurchaseFailureReason
{
    UserCancelled,
    ExistingPurchasePending,
    PaymentDeclined,
}

public enum PurchaseProcessingResult
{
    Complete,

    /// <summary>The store keeps the purchase, and reports it again, until it is confirmed.</summary>
    Pending,
}

/// <summary>Where diamonds are paid for. All products are consumables.</summary>
public interface IStore
{
    /// <summary>Somebody credits what is bought here.</summary>
    bool IsOffered { get; }

    /// <summary>The player has a purchase that was never confirmed. Known without initializing.</summary>
    bool HasUnconfirmed { get; }

    /// <summary>Answers later, or never. Asking again meanwhile is harmless.</summary>
    void Initialize(IStoreListener listener, IReadOnlyList<string> productIDs);
}

/// <summary>A store that is ready.</summary>
public interface IStoreController
{
    StoreProduct? WithID(string id);

    void InitiatePurchase(StoreProduct product);

    void ConfirmPendingPurchase(StoreProduct product);
}

/// <summary>What not every store knows of: payments that come later.</summary>
public interface IStoreExtensions
{
    bool AwaitsPayment { get; }
}

/// <summary>Hears a store, on the main thread unless told otherwise.</summary>
public interface IStoreListener
{
    void OnInitialized(IStoreController controller, IStoreExtensions extensions);

    void OnInitializeFailed(InitializationFailureReason reason);

    /// <summary>It is paid; the product's transaction id is the purchase token.</summary>
    PurchaseProcessingResult ProcessPurchase(StoreProduct product);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);

    /// <summary>The payment will come later. Called on any thread.</summary>
    void OnPurchaseDeferred(StoreProduct product);
}
