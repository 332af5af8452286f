using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.LocalWorld;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class LimitTests : WindowlessTest
{
    /// <summary>Where something is typed that the world keeps: the window, its field and button, and what the account has then.</summary>
    private static readonly (Func<GameWindow> Open, string Field, string Button, Func<Account, string> Kept)[] fields =
    [
        (GUIManager.addWindow<Profile>, "status", "saveStatus", static account => account.State.Text("status")),
        (GUIManager.addWindow<ChangeNickname>, "nickname", "agree", static account => account.Nickname),
        (static () => OfPet(GUIManager.addWindow<ZooChangeNickname>()), "nickname", "YellowButtonTwo.png",
            static account => LocalWorld.Pets.Find(account, "0")!.Nickname),
        (GUIManager.addWindow<CreateLocation>, "locationNameGoldCoins", "createGoldCoins",
            static account => account.Own.Section("locations").Object("Home").Text("title")),
    ];

    /// <summary>The world refuses or cuts what is more, and the player would never learn why.</summary>
    [Fact]
    public void The_game_lets_nobody_choose_or_type_more_than_the_world_takes()
    {
        Assert.Equal(ThingSeller.MostBaits, FishingShop.MostBaits);
        Assert.Equal(TradeCommands.MostKinds, Exchange.Slots);
        Assert.Equal(FestivalCommands.MostFriends, TakeWindow.MostFriends);
        Assert.Equal(ModerationCommands.LongestComment, ModerationText.LongestComment);
        Assert.Equal(ChatCommands.LongestText, ChatMessages.LongestText);
        Assert.InRange(ChangeNickname.LongestNickname, 1, Names.LongestNickname);
    }

    [Fact]
    public async Task What_fits_into_a_field_is_kept_whole()
    {
        await StartWorld();
        FirstScene.Build();
        Tap("vk");
        Tap("Accept");
        Until(() => Lines.Contains("Home is ready") && !AcceptanceOfConditions.IsOpen, "at home");
        Account account = Server!.World.Accounts.Find(GameManager.user_id)!;
        foreach ((Func<GameWindow> open, string name, string button, Func<Account, string> kept) in fields)
        {
            GameWindow window = open();
            Until(() => Part<InputField>(name) is not null && Part<Button>(button) is not null, $"offered the field {name}");
            InputField field = Part<InputField>(name)!;
            field.Text = new string('ж', field.Limit - 2) + "😀";
            string typed = field.Text;
            Part<Button>(button)!.Click();
            if (GameManager.instance.windowsGUI.Get<Buying>() is { } buying)
            {
                Until(() => buying.goPanel is not null, "asked");
                buying.buy();
            }

            Until(() => Server.World.Run(() => kept(account)) == typed, $"kept all of the {name} in {window.GetType().Name}");
            if (window.IsAlive)
            {
                window.close();
            }

            T? Part<T>(string part)
                where T : Component => window.container.Tree().FirstOrDefault(thing => thing.Name == part && thing.Get<T>() is not null)?.Get<T>();
        }
    }

    [Fact]
    public void Both_count_the_days_duels_and_the_favours_alike()
    {
        Assert.Equal(DuelCommands.Attempts, BoxProgress.Attempts);
        Assert.Equal(QuestCommands.MostAdditional, DialogsManager.MostCarried);
    }

    private static ZooChangeNickname OfPet(ZooChangeNickname window)
    {
        (window.index, window.nickname) = ("0", "");
        return window;
    }
}
