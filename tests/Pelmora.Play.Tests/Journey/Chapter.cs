using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>What the chapters of the journey share: the ways of doing things that come up again and again.</summary>
internal abstract class Chapter(Journey journey)
{
    private const int MostPages = 20;

    private readonly Game game = journey.Game;

    protected static Json State => GameManager.initializationData;

    protected static IsoEngine Ground => GameManager.instance.isoEngine!;

    protected Game Game => game;

    /// <summary>The front-most window of a kind, if one is open.</summary>
    protected static T? Window<T>()
        where T : GameWindow => StagedGame.Shown<T>().LastOrDefault();

    /// <summary>Does the player have a thing, a piece of clothing or a piece of furniture of this name?</summary>
    protected static bool Owns(string name) => Journey.Possessions(State).Any(line => line.Split(' ')[1] == name);

    /// <summary>Clicks on elements one after the other.</summary>
    protected void Tap(params string[] names) => Array.ForEach(names, name => game.Tap(name));

    /// <summary>Turns pages until one of some elements can be clicked, and clicks on it.</summary>
    protected SceneObject TapInPages(Func<IEnumerable<SceneObject>> elements, string what, string turn)
    {
        for (int page = 1; page < MostPages && !elements().Any(Sight.IsOnPage); page++)
        {
            Tap(turn);
            game.Pass(seconds: 1);
        }

        return game.Tap(elements, what);
    }

    /// <summary>Clicks on somebody or something in the place, by its id.</summary>
    protected void TapWorld(string id) => game.TapWorld(() => Ground.getIsoObject(id), id);

    /// <summary>Clicks on an icon of the open ring.</summary>
    protected void Choose(string icon) => game.TapWorld(() => World.Find("menu")?.Find(icon), $"{icon} in the ring");

    /// <summary>Waits until a window stands.</summary>
    protected T See<T>()
        where T : GameWindow
    {
        game.Until(() => Window<T>() is { IsBuilt: true }, $"shown {typeof(T).Name}");
        return Window<T>()!;
    }

    protected void Close<T>()
        where T : GameWindow
    {
        T window = See<T>();
        game.Tap(() => Sight.Shown("Close*").Intersect(window.container.Tree()), $"the cross of {typeof(T).Name}");
        Gone<T>();
    }

    protected void Gone<T>()
        where T : GameWindow => game.Until(() => Window<T>() is null, $"rid of {typeof(T).Name}");

    /// <summary>Goes to a place by its postcard.</summary>
    protected void Travel<T>()
        where T : SceneScript
    {
        Tap("Locations");
        Tap("previewButtons_" + typeof(T).Name);
        game.Arrive<T>();
    }

    /// <summary>Opens a box of the inventory, and tells what was in it. All of that must be the player's then.</summary>
    protected Reward[] Unpack(string box)
    {
        Tap("Other", "Inventory", box, "Open");
        Reward[] rewards = [.. See<OpenedBox>().rewards.Select(Reward.From)];
        Look();
        Array.ForEach(rewards, _ => Tap("getButton"));
        Gone<OpenedBox>();
        Assert.False(Owned.HasThing(box));
        Assert.All(rewards.Where(reward => reward.Type != "Valute"),
            reward => Assert.True(Owns(reward.Name), $"{reward.Name} wasn't given"));
        return rewards;
    }

    /// <summary>Confirms a purchase, which must cost exactly what its window says.</summary>
    /// <param name="bringsGold">How many gold coins are bought.</param>
    protected void Pay(int bringsGold = 0)
    {
        SceneObject panel = See<Buying>().goPanel!;
        game.Until(() => panel.Find("Price") is not null || panel.Find("PriceDiamonds") is not null, "told the price");
        (int gold, int diamonds) = panel.Find("Price") is null ? (Figure("PriceGoldCoins", panel), Figure("PriceDiamonds", panel))
            : panel.Find("Valute.png")!.Get<Image>()!.Sprite!.Name.StartsWith("Diamond", StringComparison.Ordinal)
                ? (0, Figure("Price", panel))
            : (Figure("Price", panel), 0);
        Assert.True(gold + diamonds > 0, "it costs nothing");
        Spend(gold - bringsGold, diamonds, () =>
        {
            Tap("Buy");
            Gone<Buying>();
        });
    }

    /// <summary>Does something after which so much is missing from the wallet; less than nothing is a gain.</summary>
    protected void Spend(int gold, int diamonds, Action deed)
    {
        (int Gold, int Diamonds) left = (Wallet.Gold - gold, Wallet.Diamonds - diamonds);
        deed();
        game.Until(() => (Wallet.Gold, Wallet.Diamonds) == left, $"left with {left.Gold} gold coins and {left.Diamonds} diamonds");
    }

    /// <summary>Waits until the world has written something down.</summary>
    protected void UntilSaved(Func<Json, bool> condition, string what) => game.Until(() => condition(game.Saved()), $"saved: {what}");

    /// <summary>The whole number that an element says.</summary>
    protected static int Figure(string name, SceneObject on) =>
        new Json(string.Concat(Sight.TextOf(name, on).Where(char.IsAsciiDigit))).Int;

    /// <summary>Keeps the picture of the station, once all on it has come to rest.</summary>
    protected void Look()
    {
        game.Pass(seconds: 1);
        journey.KeepPicture();
    }
}
