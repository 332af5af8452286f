using System.Globalization;

namespace Pelmora.Client;

/// <summary>The store of the desktop. It takes no money and gives no diamonds: it only hands out tokens that the world accepts.</summary>
internal sealed class LocalStore : Component, IStore, IStoreController, IStoreExtensions
{
    /// <summary>So many seconds after "pay later" the payment comes.</summary>
    private const double Deferral = 8;

    private readonly Dictionary<string, StoreProduct> products = new(StringComparer.Ordinal);
    private IStoreListener listener = null!;
    private Receipts? receipts;
    private Routine? opening;
    private StoreDialog? dialog;

    /// <summary>Only a world whose key is known takes the tokens.</summary>
    public bool IsOffered => GameSettings.Current.StoreKey.Length > 0;

    public bool HasUnconfirmed => IsOffered && Unconfirmed.Products.Count > 0;

    public bool AwaitsPayment => Unconfirmed.Products.Any(product => !Unconfirmed.IsPaid(product));

    // The player isn't known yet when the store is made.
    private Receipts Unconfirmed => receipts ??= new Receipts();

    public void Initialize(IStoreListener listener, IReadOnlyList<string> productIDs)
    {
        this.listener = listener;
        if (!IsOffered)
        {
            listener.OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
        }
        else if (opening is not { IsRunning: true })
        {
            opening = StartRoutine(Open(productIDs));
        }
    }

    public StoreProduct? WithID(string id) => products.GetValueOrDefault(id);

    public void InitiatePurchase(StoreProduct product)
    {
        if (Unconfirmed.Has(product.ID))
        {
            Notices.Show("StoreStillPending");
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
        }
        else if (!dialog.Exists())
        {
            dialog = StoreDialog.Ask(product, choice => Settle(product, choice));
        }
    }

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        if (Unconfirmed.IsPaid(product.ID))
        {
            Unconfirmed.Remove(product.ID);
        }
    }

    private static Json UsualPrices()
    {
        using var file = new StreamReader(typeof(LocalStore).Assembly.GetManifestResourceStream("Store.json")!);
        return Json.Parse(file.ReadToEnd());
    }

    private IEnumerator Open(IReadOnlyList<string> productIDs)
    {
        yield return null;
        Json prices = GameSettings.Current.StorePrices ?? UsualPrices();
        foreach (string id in productIDs)
        {
            bool isListed =
                decimal.TryParse(prices.TextOf(id), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out decimal price);
            products[id] = new StoreProduct(id, price, prices.TextOf("currency")) { IsAvailable = isListed };
        }

        if (!products.Values.Any(static product => product.IsAvailable))
        {
            listener.OnInitializeFailed(InitializationFailureReason.NoProductsAvailable);
            yield break;
        }

        listener.OnInitialized(this, this);
        foreach (StoreProduct product in Unconfirmed.Products.Select(WithID).OfType<StoreProduct>())
        {
            Collect(product, isPaid: Unconfirmed.IsPaid(product.ID));
        }
    }

    private void Settle(StoreProduct product, StoreDialog.Choice choice)
    {
        if (choice == StoreDialog.Choice.Cancel)
        {
            listener.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
        }
        else if (Unconfirmed.Add(product.ID))
        {
            Collect(product, isPaid: choice == StoreDialog.Choice.Pay);
        }
        else
        {
            Notices.Show("StoreCannotSave");
            listener.OnPurchaseFailed(product, PurchaseFailureReason.PaymentDeclined);
        }
    }

    private void Collect(StoreProduct product, bool isPaid)
    {
        if (!isPaid)
        {
            StartRoutine(PayLater(product));
            return;
        }

        product.TransactionID = Unconfirmed.Pay(product.ID);
        if (listener.ProcessPurchase(product) == PurchaseProcessingResult.Complete)
        {
            Unconfirmed.Remove(product.ID);
        }
    }

    private IEnumerator PayLater(StoreProduct product)
    {
        Task told = Task.Run(() => listener.OnPurchaseDeferred(product));
        yield return Wait.Until(() => told.IsCompleted);
        yield return Wait.Seconds(Deferral);
        Collect(product, isPaid: true);
    }
}
