using System.Security.Cryptography;
using System.Text;
using System.Web;
using Pelmora.Client.Tests.Content;
using Pelmora.Client.Tests.Gui;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Economy;

/// <summary>The purchaser between the local store and a payment address that answers what it is told.</summary>
public sealed class StoreTests : WindowTest
{
    private const string Payment = "payment.php";
    private const string Credited = """{"productId":"item2"}""";

    private readonly ContentHost host = new();
    private readonly List<string> log = [];
    private readonly Action<string> sink;

    public StoreTests()
    {
        GameManager.domain = new Uri(host.Address).Authority;
        GameSettings.Current = GameSettings.Current with { Salt = "pepper", StoreKey = "key" };
        SocketDataCommunication.instance.queryvars = new Json { { "sig_server_generated", "signed" } };
        sink = Log.Sink;
        Log.Sink = line =>
        {
            log.Add(line);
            sink(line);
        };
        Preload();
        StartGame();
        Purchaser.InitializePurchasing();
        Until(Purchaser.IsInitialized);
    }

    private static PurchaserAndroid Purchaser => PurchaserAndroid.instance!;

    private static StoreDialog? Dialog => World.Find("ImportantNotifications")!.Get<StoreDialog>();

    private static bool IsConfirmed => !Purchaser.Store.HasUnconfirmed;

    public override void Dispose()
    {
        Log.Sink = sink;
        host.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_paid_pack_is_posted_signed_then_confirmed_and_the_balance_asked_for_ten_times()
    {
        GameManager.platform = "gp";
        host.Put(Payment, Credited);
        Buy("pay");
        Until(() => IsConfirmed);

        string token = TokenOf(Assert.Single(host.Posted));
        string hash = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes("gp_signed_pepper")));
        Assert.Equal($"purchaseToken={token}&productId=item2&user_id=7&platform=gp&sig_server_generated=signed&hash={hash}",
            host.Posted.Single());
        Assert.Empty(Sent);
        Pass(15);
        Assert.Equal(Enumerable.Repeat("""{"command":"updateBalance"}""", 10), TakeSent());
        Assert.Equal(5, Wallet.Diamonds);
        Assert.DoesNotContain(log, line => new[] { token, hash, "pepper" }.Any(line.Contains));

        // The same pack again is another purchase.
        Buy("pay");
        Until(() => host.Posted.Count == 2);
        Assert.Equal(2, host.Posted.Select(TokenOf).Distinct().Count());
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(200, "")]
    [InlineData(200, "{}")]
    [InlineData(200, "<html>")]
    [InlineData(200, """{"productId":"item9"}""")]
    [InlineData(0, "never")]
    public void After_any_other_answer_the_same_token_is_posted_again(int status, string body)
    {
        host.Put(Payment, body);
        if (status == 500)
        {
            host.Failures[Payment] = status;
        }
        else if (status == 0)
        {
            host.Held[Payment] = true;
        }

        Buy("pay");
        Until(() => host.Posted.Count >= 3);
        Assert.False(IsConfirmed);
        Assert.Empty(Sent);
        Assert.Equal(status == 200 ? 0 : 1, Errors());

        host.Put(Payment, Credited);
        host.Failures.Clear();
        host.Held.Clear();
        Until(() => IsConfirmed);
        Assert.Single(host.Posted.Select(TokenOf).Distinct());
        Frame.StepMany(2);
        Assert.Equal(0, Errors());
    }

    [Fact]
    public void Each_payment_that_does_not_come_through_is_told()
    {
        for (int purchase = 0; purchase < 2; purchase++)
        {
            host.Failures[Payment] = 500;
            Buy("pay");
            Until(() => Errors() == 1);
            host.Failures.Clear();
            host.Put(Payment, Credited);
            Until(() => IsConfirmed && Errors() == 0);
        }
    }

    [Theory]
    [InlineData("pay")]
    [InlineData("payLater")]
    public void A_purchase_outlives_the_game_and_blocks_a_second_of_its_pack(string choice)
    {
        host.Put(Payment, "{}");
        Buy(choice);
        bool waits = choice == "payLater";
        Until(() => waits ? Opened<DeferredPurchaseWindow>() is not null : !host.Posted.IsEmpty);
        Purchaser.BuyConsumable("item2");
        Assert.Null(Dialog);
        Assert.Contains("StoreStillPending", Told);

        Opened<DeferredPurchaseWindow>()?.close();
        StartGame();
        host.Put(Payment, Credited);
        Purchaser.ResumePurchases();
        Until(() => IsConfirmed || Opened<DeferredPurchaseWindow>() is not null);
        Assert.Equal(waits, Opened<DeferredPurchaseWindow>() is not null);
        Until(() => IsConfirmed);
        Assert.Single(host.Posted.Select(TokenOf).Distinct());

        StartGame();
        Purchaser.ResumePurchases();
        Pass(1);
        Assert.False(Purchaser.IsInitialized());
    }

    [Fact]
    public void A_token_that_is_reported_twice_is_validated_once()
    {
        host.Held[Payment] = true;
        var product = new StoreProduct("item2", 1, "USD") { TransactionID = "token" };
        Assert.Equal(PurchaseProcessingResult.Pending, Purchaser.ProcessPurchase(product));
        Assert.Equal(PurchaseProcessingResult.Pending, Purchaser.ProcessPurchase(product));
        Assert.Single(log, line => line.Contains("attempt: 1", StringComparison.Ordinal));
    }

    [Fact]
    public void Paying_later_shows_the_waiting_window_until_the_server_answers()
    {
        host.Put(Payment, Credited);
        Buy("payLater");
        Until(() => Opened<DeferredPurchaseWindow>() is not null);
        Assert.Empty(host.Posted);

        // Another pack that isn't bought after all changes nothing about it.
        Purchaser.BuyConsumable("item1");
        Pass(0.5);
        Tap("cancel");
        Frame.StepMany(2);
        Assert.NotNull(Opened<DeferredPurchaseWindow>());
        Until(() => IsConfirmed);
        Assert.Null(Opened<DeferredPurchaseWindow>());
    }

    [Fact]
    public void Deferred_purchases_share_one_window_and_a_failure_closes_it()
    {
        var product = new StoreProduct("item2", 1, "USD");
        Purchaser.OnPurchaseDeferred(product);
        Purchaser.OnPurchaseDeferred(product);
        Frame.StepMany(2);
        Assert.Single(GameManager.instance.windowsGUI.Components.OfType<DeferredPurchaseWindow>());
        Purchaser.OnPurchaseFailed(product, PurchaseFailureReason.PaymentDeclined);
        Frame.StepMany(2);
        Assert.Null(Opened<DeferredPurchaseWindow>());
    }

    [Fact]
    public void Cancelling_and_unknown_products_buy_nothing()
    {
        Buy("cancel");
        Purchaser.BuyConsumable("item7");
        Pass(1);
        Assert.Null(Dialog);
        Assert.True(IsConfirmed);
        Assert.Empty(host.Posted);
    }

    [Fact]
    public void What_the_disk_does_not_keep_is_not_bought()
    {
        string folder = Path.Combine(GameSettings.Current.DataFolder, "purchases");
        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "in the way");
        Buy("pay");
        Pass(1);
        Assert.Contains("StoreCannotSave", Told);
        Assert.Empty(host.Posted);
        Assert.True(IsConfirmed);
    }

    [Fact]
    public void A_server_that_takes_no_tokens_is_offered_none()
    {
        host.Failures[Payment] = 500;
        Buy("pay");
        Until(() => !host.Posted.IsEmpty);
        GameSettings.Current = GameSettings.Current with { StoreKey = "" };
        StartGame();
        int posted = host.Posted.Count;
        Purchaser.ResumePurchases();
        DiamondsShop shop = GUIManager.addWindow<DiamondsShop>();
        Pass(10);
        Assert.False(shop.IsAlive);
        Assert.Contains("NoDiamondsForSale", Texts(GameManager.instance.notifications));
        Assert.Equal(posted, host.Posted.Count);
    }

    private static int Errors() => GameManager.instance.notifications.Tree()
        .Count(part => part.Get<Label>()?.Text.StartsWith("Error: ", StringComparison.Ordinal) == true);

    private static string TokenOf(string form) => HttpUtility.ParseQueryString(form)["purchaseToken"]!;

    private static void StartGame()
    {
        PurchaserAndroid.instance?.Object.Destroy();
        new SceneObject("purchaser").Add<PurchaserAndroid>();
    }

    private static void Buy(string choice)
    {
        Purchaser.BuyConsumable("item2");
        Pass(0.5);
        Tap(choice);
    }
}
