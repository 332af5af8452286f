namespace Pelmora.Client;

/// <summary>What somebody walks to do, and then does, from its acceptance to its end.</summary>
public sealed class ActionRecord
{
    /// <summary>So many seconds earlier the other player's client may end an action.</summary>
    internal const double ClientsDiffer = 1;

    /// <summary>The spot that it takes and nobody else can have: "34_21_Sofa", or the id of the person or pet that it is about.</summary>
    public required string actionID { get; init; }

    public required string playerID { get; init; }

    /// <summary>The furniture that is used, or "".</summary>
    public string furnitureID { get; init; } = "";

    /// <summary>The other avatar, or "".</summary>
    public string guestID { get; init; } = "";

    /// <summary>What is done with the other avatar: "talking", "hug".</summary>
    public string animation { get; init; } = "";

    /// <summary>What is done with the pet: "stroke", "sit".</summary>
    public string action { get; init; } = "";

    public required string isoName { get; init; }

    public required string isoTag { get; init; }

    public string isoID { get; init; } = "";

    /// <summary>1 or -1: where the actor looks.</summary>
    public required int destPlayerOrientation { get; init; }

    internal bool IsOwn => playerID == GameManager.user_id;

    /// <summary>Where the player walks to; null from the arrival on, when the spot is taken.</summary>
    internal GridPoint? Destination { get; set; }

    /// <summary>Where the player was before going to the other avatar.</summary>
    internal GridPoint Start { get; init; }

    /// <summary>Where the other avatar or the pet stood when the walk to it began.</summary>
    internal GridPoint? TargetCell { get; set; }

    /// <summary>Runs on arrival.</summary>
    internal Action<ActionRecord>? Begin { get; set; }

    /// <summary>The furniture shows that somebody uses it.</summary>
    internal bool IsInUse { get; set; }

    /// <summary>The pet needs care and wants nothing else: anybody may give it that, and its owner may go on with it.</summary>
    internal bool IsRefused { get; set; }

    /// <summary>The movements that belong to the action, by who makes them; they end with it.</summary>
    internal List<(string IsoID, string Movement)> Movements { get; } = [];

    /// <summary>What the actor holds, or the pet wears, until it ends.</summary>
    internal Look Things { get; } = [];

    /// <summary>When it was over, in game time.</summary>
    internal double? EndedAt { get; set; }

    /// <summary>It has lasted to its end, give or take a moment.</summary>
    internal bool IsComplete => EndedAt is not { } end || Frame.Time - end < ClientsDiffer;
}
