/*
 * Plays the player's first steps at home, from making a character to looking at the top players,
 * and on the second day the return. Each method clicks and types, then checks the client's state,
 * or waits with UntilSaved until the world has kept it. They build on each other: MakeACharacter
 * leads into the home where the others act, and OpenABox needs the parcel from EmptyTheMailbox.
 */
using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The first minutes, all at home.</summary>
internal sealed class MovingIn(Journey journey) : Chapter(journey)
{
    public void MakeACharacter()
    {
        Tap("vk");
        Game.AcceptTerms();
        Game.Until(Game.IsAt<CharacterCreation>, "making a character");
        Tap("changeGender", "Top", "preview", "EnterNickname");
        Game.Type("Mia");
        Look();
        Tap("create");
        Game.Arrive<Home>();
        Assert.Equal(("Mia", "GenF", "1"), (Me.Nickname, Me.Gender, Game.Saved().TextOf("acceptanceOfConditions")));
    }

    public void BeGreeted()
    {
        Game.Until(() => Game.IsSpokenTo, "greeted");
        Look();
        Game.HearOut();
        Assert.Equal(Wallet.Gold, Figure("BalanceGold", GameManager.instance.gui));
    }

    public void ChooseLanguageAndSound()
    {
        Tap("LanguagesIcon", "Russian");
        Game.Until("Профиль");
        Tap("settings", "music");
        UntilSaved(saved => saved.TextOf("musicOn") == "0" && saved.TextOf("language") == "ru", "no music, in Russian");
        Look();
        Tap("LanguagesIcon", "English");
        // Waits for the Russian word to leave the screen as well as for the setting, so the next
        // station starts with the windows in English.
        Game.Until(() => !Sight.Shown("Профиль").Any() && GameManager.language == "en", "in English again");
    }

    public void CompleteAQuest()
    {
        var quest = new Quest(QuestKind.Main, "0");
        Tap("Quests");
        // Opening the book is what the quest waits for, so its needs are checked only after the
        // click.
        Game.Until(() => quest.Needs.All(need => need.IsMet), "known to have opened the quest book");
        Tap(quest.Key);
        Look();
        // Spend counts what goes missing, so a reward is passed as a negative cost: for 50 coins
        // it gets -50 and waits until the wallet holds 50 more.
        Spend(-quest.Rewards.IntOf("goldCoins"), -quest.Rewards.IntOf("diamonds"), () => Tap("CompleteQuest"));
        Game.HearOut();
        Assert.True(State["completedQuests"]["main"].Has(quest.Index));
        Close<Quests>();
    }

    public void StampTheCalendar()
    {
        Json gift = State["CalendarEntriesExtended"]["month1"][State.TextOf("currentDay")];
        // With a gift of nothing, Spend would be content at once, even if the stamp had done
        // nothing.
        Assert.True(gift.IntOf("goldCoins") + gift.IntOf("diamonds") > 0, "today's gift is no money");
        Spend(-gift.IntOf("goldCoins"), -gift.IntOf("diamonds"), () => Tap("Calendar", "putStamp"));
        Look();
        Close<CalendarEntries>();
    }

    public void EmptyTheMailbox()
    {
        TapWorld("MailboxFull_ID1");
        See<Mailbox>();
        Look();
        Tap("getPackagesButton");
        Game.Until(() => Owned.HasThing("BoxHome"), "given Lumko's parcel");
        Close<Mailbox>();
    }

    public void OpenABox() => Assert.NotEmpty(Unpack("BoxHome"));

    public void ReadABook()
    {
        int before = State["needs"].IntOf("talk");
        TapWorld(Ground.getIsoParemetersList().First(piece => piece.isoTag == "Bookcase").isoID);
        // Waits for the start before waiting for the end. The second wait alone could succeed
        // before the player had even begun to read.
        Game.Hurry(() => ActionsManager.instance!.inAction(GameManager.user_id), "reading");
        Look();
        Game.Hurry(() => !ActionsManager.instance!.inAction(GameManager.user_id), "done with the book");
        UntilSaved(saved => saved["needs"].IntOf("talk") > before, "less in need of a talk");
    }

    public void NameThePet()
    {
        TapWorld("Booth_ID1");
        Tap("EditNickname.png");
        Game.Type("Biscuit");
        // The button is found by its text in the current language, not by a fixed name.
        Tap(Shared.Text("Change"));
        Pay();
        Gone<ZooChangeNickname>();
        Tap("walks");
        Look();
        Close<ZooManagement>();
        UntilSaved(saved => saved["pets"]["0"].TextOf("isWalking") == "y", "the pet comes along");
        Assert.Equal("Biscuit", State["pets"]["0"].TextOf("nickname"));
    }

    public void WriteAStatus()
    {
        Tap("Profile", "status");
        Game.Type("New in town");
        Tap("saveStatus");
        UntilSaved(saved => saved.TextOf("status") == "New in town", "the status");
        Look();
        Close<Profile>();
    }

    public void SeeTheTopPlayers()
    {
        Tap("Top");
        SceneObject panel = See<TopPlayers>().goPanel!;
        int[] podium = [.. panel.Children.Where(part => part.Name == "rating").Select(part => Figure("rating", part))];
        Assert.Equal(3, podium.Length);
        // Equal ratings may stand side by side: 9, 9, 4 passes, 4, 9, 9 doesn't.
        Assert.Equal(podium.OrderDescending(), podium);
        Look();
        Close<TopPlayers>();
    }

    public void ComeBackTo(Keepsakes kept)
    {
        Tap("vk");
        Game.Arrive<Home>();
        // Compares id, language, music, possessions and room in one go, by the record's equality.
        Assert.Equal(kept, Keepsakes.Now());
        // Neither the terms nor the greeting may come up a second time, and the calendar must
        // stand at day 2.
        Assert.Equal((false, false, 2), (AcceptanceOfConditions.IsOpen, Game.IsSpokenTo, State.IntOf("currentDay")));
    }
}
