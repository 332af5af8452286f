namespace Pelmora.Client;

/// <summary>What somebody walks to do, and then does, from its acceptance to its end.</summary>
public sealed class ActionRecord
{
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

    /// <summary>Its movements go round until it ends; a kiss or a hug is given once.</summary>
    internal bool Repeats => animation is not ("kiss" or "hug");

    /// <summary>The furniture shows that somebody uses it.</summary>
    internal bool IsInUse { get; set; }

    /// <summary>The movements that belong to the action, by who makes them; they end with it.</summary>
    internal List<(string IsoID, string Movement)> Movements { get; } = [];

    /// <summary>What the actor holds or the pet wears just for this.</summary>
    internal Look Things { get; } = [];

    /// <summary>When it was over, in game time.</summary>
    internal double? EndedAt { get; set; }
}
