namespace Pelmora.LocalWorld;

/// <summary>What a neighbour does about handshakes, hugs and snowballs.</summary>
internal sealed partial class Neighbour
{
    /// <summary>How many cells lie between two people who make a gesture together.</summary>
    private const int ArmsLength = 7;

    /// <summary>Who is on the way here, or at it already, and for what.</summary>
    private (string? Who, string Gesture) coming;

    /// <summary>Not everybody kisses strangers: who steps aside before they are there can't be kissed. Snowballs may come back.</summary>
    private void Meet(string other, string gesture)
    {
        Rise();
        Stay();
        Linger();
        if (gesture == "scare")
        {
            With(other, 2.5, player =>
            {
                Say("snow", player);
                if (Random.Shared.Next(2) == 0)
                {
                    OnArrival(() => ThrowAt(player));
                }
            });
        }
        else if (gesture == "kiss" && !Self.Account.State.Section("friendsList").ContainsKey(other) && Random.Shared.Next(4) == 0)
        {
            With(other, 0, player =>
            {
                Walk();
                Say("decline", player);
            });
        }
        else
        {
            coming = (other, gesture);
            With(other, 0, MakeRoom);
        }
    }

    /// <summary>The pets wait where their owner looks, and that is where the other one comes: sends them to the other side.</summary>
    private void MakeRoom(Player guest)
    {
        (int X, int Y) side = (Self.X + (2 * guest.Orientation), Self.Y - (2 * guest.Orientation));
        if (walks == 0 && Grounds.IsFree(Self, side))
        {
            Lead([side]);
        }
    }

    /// <summary>The gesture is over, or was given up: then its player is somewhere else a moment later.</summary>
    private void AnswerGesture()
    {
        (string other, string gesture) = (coming.Who!, coming.Gesture);
        coming = default;
        With(other, 0.6, player =>
        {
            if (walks > 0 || CellsTo(player) > ArmsLength)
            {
                return;
            }

            Self.Orientation = -player.Orientation;
            Say(gesture switch { "push" => "push", "talking" or "charisma" => "chat", _ => "touch" }, player);
            if (gesture is "handshake" or "hug" or "kiss")
            {
                Ask(new JsonObject { ["command"] = "upRelationships", ["userID"] = other, ["action"] = "talking" });
            }
        });
    }

    private void ThrowAt(Player player) => Ask(new JsonObject
    {
        ["command"] = "actionOnOtherPlayer",
        ["actionID"] = player.Id,
        ["animation"] = "scare",
        ["destX"] = Self.X,
        ["destY"] = Self.Y,
        ["orientation"] = player.X - player.Y < Self.X - Self.Y ? "-1" : "1",
    });
}
