using System.Reflection;
using System.Text.Json.Nodes;

namespace Pelmora.LocalWorld;

/// <summary>Marks the method that sells one kind of thing.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class SellsAttribute(string kind) : Attribute
{
    public string Kind { get; } = kind;
}

/// <summary>What a player wants to buy. The price isn't in it: it comes from the catalogues here.</summary>
internal sealed record Order(Account Buyer, string Kind, string Category, string Name, int Count, JsonObject Extra, World World)
{
    public bool IsVip => Buyer.IsVip(World.Now);
}

/// <summary>What an order costs, and what happens once it is paid: the goods change hands and are told in the reply.</summary>
internal sealed record Bill(long GoldCoins, long Diamonds, Action<JsonObject> Deliver)
{
    public static Bill In(string currency, long price, Action<JsonObject> deliver) =>
        currency == "D" ? new Bill(0, price, deliver) : new Bill(price, 0, deliver);
}

/// <summary>A few kinds of goods that belong together. Selling another kind is one more method; null refuses the order.</summary>
internal abstract class Counter;

internal delegate Bill? Offer(Order order);

/// <summary>Everything that is bought with coins and diamonds.</summary>
internal sealed class Purchases : Commands
{
    private readonly Dictionary<string, Offer> offers = new(StringComparer.Ordinal);

    public Purchases(World world)
        : base(world)
    {
        foreach (Type type in typeof(Counter).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(Counter))))
        {
            object counter = Activator.CreateInstance(type)!;
            foreach (MethodInfo method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            {
                foreach (SellsAttribute mark in method.GetCustomAttributes<SellsAttribute>())
                {
                    offers.Add(mark.Kind, method.CreateDelegate<Offer>(counter));
                }
            }
        }
    }

    [OnData("buy")]
    private void Buy(Player from, JsonObject message)
    {
        string kind = message.Text("typeOfPurchase");
        var order = new Order(from.Account, kind, message.Text("categoryOfPurchase"), message.Text("nameOfPurchase"),
            message.Whole("count", 1, 10_000) ?? 0, message.Object("addit") ?? [], World);
        if (order.Count == 0 || !offers.TryGetValue(kind, out Offer? offer) || offer(order) is not { } bill)
        {
            World.Log($"nothing to sell: {World.Shorten(kind + " " + order.Category + " " + order.Name)}");
            return;
        }

        Account buyer = from.Account;
        if (!buyer.Pay(bill.GoldCoins, bill.Diamonds))
        {
            World.Log($"not enough money for {World.Shorten(kind + " " + order.Name)}");
            return;
        }

        var reply = new JsonObject { ["command"] = "successfulPurchase" };
        bill.Deliver(reply);
        from.TellData(buyer.Tell(reply, "diamonds", "goldCoins"));
    }
}
