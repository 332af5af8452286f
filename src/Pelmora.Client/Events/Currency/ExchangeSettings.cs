namespace Pelmora.Client;

/// <summary>What sets one festival's exchange apart from the others.</summary>
/// <param name="Panel">The name of the panel's picture.</param>
/// <param name="Done">The key of the notice that follows the reply.</param>
public sealed record ExchangeSettings(string Panel, string Command, string Reply, string Done)
{
    public string Sheet { get; init; } = Panel;

    public string File { get; init; } = $"//Windows//{Panel}Atlas";

    /// <summary>The key, in the state and among the texts, of how much may still be had; null if there is no end to it.</summary>
    public string? Cap { get; init; }

    /// <summary>The button says so when nothing more may be had.</summary>
    public bool TellsOfCap { get; init; }

    /// <summary>For a panel that has no picture of the currency.</summary>
    public Pair? CoinAt { get; init; }

    /// <summary>From the panel's upper left corner, as is the line about the cap.</summary>
    public (Pair Things, Pair Coins) Counters { get; init; } = ((69, -31), (257, -31));

    public Pair CapAt { get; init; } = (-28, -134);

    public Pair ListAt { get; init; } = (36, 41);

    public Pair ButtonAt { get; init; } = (154, 449);

    public (Pair Up, Pair Down) Arrows { get; init; } = ((401, 366), (401, 42));

    public Pair CloseAt { get; init; } = (449, 554);

    public OpenOnce Clears { get; init; } = OpenOnce.EasterExchange | OpenOnce.NewYearShop;
}
