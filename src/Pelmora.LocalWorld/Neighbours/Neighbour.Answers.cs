/*
 * Turns the messages a neighbour hears into actions of its own. Hear finds out who a message is
 * about, lets the trader have it, and then picks a reaction by command, mostly through With or
 * Consider, which wait a moment and look again whether the player is here or the offer open.
 * IsNearestTo and IsSpokenTo decide which neighbour reacts, so that a crowd doesn't answer as one.
 * CatchUp does the same for requests and likes already in the accounts when the neighbour is
 * created.
 */
namespace Pelmora.LocalWorld;

/// <summary>What a neighbour does about what others say and ask.</summary>
internal sealed partial class Neighbour
{
    public void Hear(JsonObject message)
    {
        // Messages name the other one under different keys; the first that isn't empty counts.
        string other = message.Text("userID") is { Length: > 0 } user
            ? user
            : message.Text("id") is { Length: > 0 } id ? id : message.Text("fromUserID");
        if (other == Self.Id)
        {
            return;
        }

        // The trader hears messages of every command, before and besides what is done below.
        trader.Hear(message, other);
        switch (message.Text("command"))
        {
            case "userConnected":
                ShowPets();
                Greet((message.Object("locationData").Object("id") ?? []).Select(p => p.Key).FirstOrDefault(""));
                break;
            case "userChangedLocalRoom":
                With(other, 2, Follow);
                break;
            case "incomingText":
                Reply(other, message.Text("text"));
                break;
            case "incomingSticker":
                With(other, 3, player => ReplyInKind(player, message));
                break;
            case "friendWasAdded":
                Linger();
                With(message.Text("friendID"), 1, player => Say("friend", player));
                break;
            case "actionOnPlayer" when message.Text("animation") == "wavingHand":
                With(other, 1.5, player =>
                {
                    // Waves only back to players, and only from the nearest neighbour; otherwise
                    // neighbours would go on answering each other's waves.
                    if (player.Multiplayer is not Neighbour && IsNearestTo(player))
                    {
                        Do("wavingHand");
                    }
                });
                break;
            // While walking, this neighbour's position is already the end of its way, so equal
            // coordinates mean that both are heading for the same spot. The check waits until the
            // walk is over.
            case "actionOnFurniture" when walks > 0 && (message.Number("destX"), message.Number("destY")) == (Self.X, Self.Y):
                OnArrival(() => With(other, 0.5, LeaveSeatTo));
                break;
            case "actionOnOtherPlayer" when message.Text("actionID") == Self.Id:
                Meet(other, message.Text("animation"));
                break;
            // Counts only if Meet has noted this player as the one coming; anybody else's
            // cancelled action means nothing here.
            case "cancelAction" when message.Text("playerID") == coming.Who:
                AnswerGesture();
                break;
            case "addFriendRequest":
                Consider(message, 2, _ => Ask(new JsonObject { ["command"] = "confirmAddFriend", ["userID"] = other }));
                break;
            case "youLiked":
                Later(5, () => LikeBack(other));
                break;
            case "requestEngagementWedding":
                Consider(message, 4, player =>
                {
                    Ask(new JsonObject { ["command"] = "wedding", ["userID"] = other, ["mode"] = message.Text("mode") });
                    Say("couple", player);
                });
                break;
            case "requestCons":
                Later(6, () => Give(other));
                break;
            case "newMailPackage":
                // A mailbox that nobody empties would take no more parcels one day.
                Later(2, () => world.Answer(Self, overMultiplayer: false, new JsonObject { ["command"] = "getPackages" }));
                // The sender is taken from the last entry of the mailbox in the message itself, so
                // emptying the mailbox at about the same time doesn't matter.
                With((message.Object("mailbox")!.Last().Value as JsonObject).Text("id"), 2, player => Say("gift", player));
                break;
            // This message is matched by nickname, so the giver has to be searched for among the
            // players.
            case "haveGift" when world.Players.FirstOrDefault(
                p => p.Multiplayer is not Neighbour && HasGiven(p, message.Text("nickname"))) is { } giver:
                With(giver.Id, 4, Thank);
                break;
            case "requestMatchThreeGame":
                Consider(message, 3, player =>
                {
                    Say("game", player);
                    Ask(new JsonObject { ["command"] = "createMatchThreeGame", ["userID"] = other });
                });
                break;
            case "createMatchThreeGame" or "getMatchThreeGrid" or "refreshMatchThreeGrid" or "matchThreeScenario":
                // Each message of the game adds another 14 seconds in which Live begins nothing,
                // so no stroll or chat comes between two moves.
                Stay();
                duellist.Hear(other, message);
                break;
            case "youHasBeenKicked" or "locationLifeTimeout":
                Later(1, GoBack);
                break;
        }
    }

    /// <summary>Not at once: a newcomer is here for the world while still looking at the travel screen.</summary>
    private void Greet(string newcomer)
    {
        if (world.Find(newcomer) is not { Multiplayer: not Neighbour } arrived)
        {
            return;
        }

        // Everybody in the place stays around for about a minute, even those who take no further
        // notice.
        Linger(Lingers);
        if (Location is not null && !IsNearestTo(arrived))
        {
            // In a public place most people take no notice.
            return;
        }

        // These 9.5 seconds outlast the wait below, which is at most 7.2 after the random stretch
        // in Later, so nothing else begins before the wave.
        Stay(TravelLasts + EmoteLasts);
        Linger();
        With(newcomer, TravelLasts, player =>
        {
            // One of them says it, the others wave.
            if (Location is null || Self.Action is null)
            {
                Do("wavingHand");
            }

            // Looked at again, since people have moved in the meantime. In the newcomer's own home
            // there is no hello from here.
            if (IsNearestTo(player) && player.Place is { } place && place.Owner != player.Account)
            {
                Later(2, () => Say("hello", player));
            }
        });
    }

    /// <summary>Whoever came second to a seat has stepped aside by now; a player who hasn't was first.</summary>
    private void LeaveSeatTo(Player player)
    {
        if ((player.X, player.Y) == (Self.X, Self.Y))
        {
            Walk();
        }
    }

    private void Reply(string speaker, string text)
    {
        // The nickname gets an answer from any distance; without it only the nearest neighbour
        // answers, and only if no other player is close. IsNearestTo must come first: it is false
        // for a player without a place, which IsSpokenTo can't take.
        if (world.Find(speaker) is { Multiplayer: not Neighbour } player
            && (text.Contains(Self.Account.Nickname, StringComparison.OrdinalIgnoreCase) || (IsNearestTo(player) && IsSpokenTo(player))))
        {
            Linger();
            string topic = Phrasebook.TopicOf(text);
            // Longer texts take longer to read: 80 letters make 4 seconds, before Later varies
            // them by a fifth either way.
            With(speaker, 2 + (text.Length / 40.0), listener =>
            {
                Say(topic, listener);
                Ask(new JsonObject { ["command"] = "upRelationships", ["userID"] = speaker, ["action"] = "talking" });
            });
        }
    }

    private void ReplyInKind(Player player, JsonObject sticker)
    {
        if (player.Multiplayer is not Neighbour && IsNearestTo(player) && IsSpokenTo(player))
        {
            Ask(new JsonObject { ["command"] = "sendSticker", ["sticker"] = sticker.Text("sticker"), ["stickersName"] = "Lamb" });
        }
    }

    /// <summary>Nicknames aren't unique: thanks go to the one who was asked.</summary>
    private bool HasGiven(Player player, string nickname) =>
        player.Account.Nickname == nickname && player.Account.Own.Section("askedBy").ContainsKey(Self.Id);

    /// <summary>Comes by to say thanks for what was asked for, as soon as the giver can have company.</summary>
    private void Thank(Player giver)
    {
        if (giver.Place == Self.Place)
        {
            Say("asked for", giver);
        }
        else if (giver.Place is { IsHome: true, IsEdited: false } home && home.Owner == giver.Account && IsFree && !IsBusy)
        {
            Visit(giver, "asked for");
        }
        else
        {
            // Tries again about every 30 seconds until one of the cases above fits, or the giver
            // can no longer be found.
            With(giver.Id, 30, Thank);
        }
    }

    /// <summary>Two players who stand together talk to each other.</summary>
    private bool IsSpokenTo(Player player) =>
        !player.Place!.People.Any(p => p != player && p.Multiplayer is not Neighbour && Cells((p.X, p.Y), (player.X, player.Y)) < Near);

    /// <summary>
    /// On equal distance the first in the list wins, so just one neighbour is the nearest. It is
    /// false if the player has no place or is somewhere else.
    /// </summary>
    private bool IsNearestTo(Player player) => player.Place?.People.Where(p => p.Multiplayer is Neighbour)
        .MinBy(p => Cells((p.X, p.Y), (player.X, player.Y))) == Self;

    /// <summary>Does what the last world had no time for: gives what was asked for, and returns likes.</summary>
    private void CatchUp()
    {
        foreach (string asker in (Self.Account.StateReader.Copy("requestCons") as JsonObject ?? []).Select(request => request.Key))
        {
            Later(6, () => Give(asker));
        }

        // An account's "whoLiked" holds those whom it has liked itself. A like is still owed where
        // the other's list has this neighbour and this neighbour's own list lacks the other.
        var liked = Self.Account.StateReader.Copy("whoLiked") as JsonObject ?? [];
        foreach (Account admirer in world.Accounts.All.Where(account => account.IsReady && !liked.ContainsKey(account.Id)
            && (account.StateReader.Copy("whoLiked") as JsonObject)?.ContainsKey(Self.Id) == true))
        {
            Later(5, () => LikeBack(admirer.Id));
        }
    }

    private void LikeBack(string admirer) => Ask(new JsonObject { ["command"] = "like", ["userID"] = admirer });

    private void Give(string asker)
    {
        // The request is read only now, after the wait: if it is no longer there, the text is
        // empty and nothing is given.
        string thing = Self.Account.State.Section("requestCons").Object(asker).Text("con");
        if (thing.Length > 0)
        {
            // The thing goes into the neighbour's own belongings first, because it is then handed
            // over by the command that players use.
            Belongings.Give(Self.Account, thing);
            Ask(new JsonObject { ["command"] = "giveCons", ["userID"] = asker, ["consumableName"] = thing });
        }
    }

    /// <summary>Answers an offer a moment later, if it still stands. Whoever asks one thing may ask more.</summary>
    private void Consider(JsonObject offer, double seconds, Action<Player> answer)
    {
        Linger();
        With(offer.Text("userID"), seconds, player =>
        {
            // The offer is known by its command and the two players. It is checked after the wait,
            // because it may have been withdrawn or settled by then.
            if (world.Offers.IsOpen(offer.Text("command"), player.Id, Self.Id))
            {
                answer(player);
            }
        });
    }

    /// <summary>Does something about a player a moment later, if they are still here.</summary>
    private void With(string id, double seconds, Action<Player> action) => Later(seconds, () =>
    {
        // The player is looked up by id when the time has come, so nothing happens to one who has
        // left in between.
        if (world.Find(id) is { } player)
        {
            action(player);
        }
    });
}
