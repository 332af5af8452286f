/*
 * Makes one choice in a window, ends the window in four different ways and counts the matching
 * command in Sent. The constructor fills the catalogues and the state the windows are built from.
 * The command must not go out at the choice itself, and must have gone out exactly once after the
 * window is destroyed.
 */
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Gui;

/// <summary>Windows that send what was chosen only at their end.</summary>
public sealed class EndingTests : WindowTest
{
    public EndingTests()
    {
        foreach (string catalogue in (string[])["AnimationsPrice", "MenuAnimationsPrice", "NewAnimations", "Sale"])
        {
            Catalogue(catalogue, "{}");
        }

        // Holds something to choose for the windows below, such as one pet, one muted player and
        // one bought animation.
        Json chosen = Json.Parse("""
            {"gender":"GenF","look":"{}","status":"","wedding":[],"profileBkg":1,"active_simple_sub":1,"vip":2000000000,
             "topUsers":{"1":{"id":"7","nickname":"N","rating":1,"look":"{}","showName":"1"}},
             "pets":{"0":{"nickname":"P","look":{"Skin":["PetSkin7","0"]},"isWalking":"n","isShowed":"y","inRoom":0}},
             "buyedAnimations":{"e":1},"menuAnimations":{"menu1":{"e":1}},"mutedList":{"1":{"nickname":"A"}},
             "denyToInteractive":"0","denyToFriends":"0","friendsList":{}}
            """);
        // Copied key by key, so that whatever else the state holds is kept.
        foreach (string key in chosen.Names)
        {
            State[key] = chosen[key];
        }
    }

    [Theory]
    [InlineData("Profile", "rightButton", "saveBkg")]
    [InlineData("TopPlayers", "checkBox", "saveShowHideNameTop")]
    [InlineData("ZooManagement", "walks", "savePetsData")]
    [InlineData("Animations", "checke", "saveMenuAnimations")]
    [InlineData("BlocksWindow", "DeleteFriend", "deleteMuted")]
    [InlineData("BlocksWindow", "checkBox", "setDenyToInteractive")]
    [InlineData("FriendsList", "checkBox", "setDenyToFriends")]
    public void What_was_chosen_is_sent_once_however_the_window_ends(string window, string choice, string command)
    {
        foreach (string end in (string[])["the cross", "a journey", "the end of the game", "a lost line"])
        {
            GameWindow opened = Built((GameWindow)GUIManager.addWindow(window)!);
            Tap(choice);
            Assert.DoesNotContain(command, SentCommands);
            // A journey has no case of its own: destroying the window below is all that happens
            // then.
            switch (end)
            {
                case "the cross":
                    Tap("Close.png");
                    break;
                case "the end of the game":
                    // The message must be out before the window is destroyed, and the destruction
                    // must not send it again.
                    Desktop.Closing.Raise();
                    Assert.Single(Sent, message => message.TextOf("command") == command);
                    break;
                case "a lost line":
                    // The state comes anew, and would undo it. But who is marked here can still be spared.
                    Renewal.instance.Begin();
                    Assert.Equal(window == "BlocksWindow" ? 0 : 1, Sent.Count(message => message.TextOf("command") == command));
                    break;
            }

            opened.Destroy();
            // Two more frames give a second message the time to show up.
            Frame.StepMany(2);
            Assert.Single(Sent, message => message.TextOf("command") == command);
            // The next way of ending starts from an empty list, or the commands would add up.
            Sent.Clear();
        }
    }
}
