namespace Pelmora.Client;

/// <summary>What sets one festival's gift for friends apart from the others.</summary>
/// <param name="Sheet">The panel's sheet.</param>
/// <param name="Words">The currency for one, a few and many.</param>
public sealed record TakeSettings(string Sheet, (string One, string Few, string Many) Words)
{
    public string Panel { get; init; } = Sheet;

    /// <summary>The sheet of the button, if it isn't the panel's.</summary>
    public string? ButtonSheet { get; init; }

    /// <summary>The sheet of the news whose small picture hangs on the panel.</summary>
    public string? Banner { get; init; }

    public bool IsAnimated { get; init; }

    public string Command { get; init; } = "takeEventValute";

    public string Reply { get; init; } = "successedGetEventValute";

    /// <summary>The members of the purse that hold the balance and the time of the next gift.</summary>
    public (string Balance, string Time) Members { get; init; } = ("count", "takeTime");

    /// <summary>The currency as the line about the limit writes it.</summary>
    public string LimitWord { get; init; } = Words.One;

    /// <summary>Words that end the lines about balance and friends whatever the count.</summary>
    public (string Balance, string Friends)? FixedWords { get; init; }

    public required Pair TakeAt { get; init; }

    public required Lettering Take { get; init; }

    public Pair TakeShift { get; init; } = (-4, 5);

    /// <summary>What stands between "Take" and the amount.</summary>
    public string TakeBreak { get; init; } = "\n";

    public required Caption Title { get; init; }

    /// <summary>The look of the four lines, whose sizes are told apart.</summary>
    public required Lettering Lines { get; init; }

    public (float Balance, float Friends, float Limit, float Wait) Sizes { get; init; } = (27, 29, 23, 25);

    /// <summary>The place of the line about the balance; those about friends and limit follow below.</summary>
    public required Pair LinesAt { get; init; }

    public required Pair WaitAt { get; init; }

    public Color? WaitInk { get; init; }

    public required Pair CloseAt { get; init; }
}
