using System.Globalization;

namespace Pelmora.LocalWorld;

/// <summary>
/// The world's calendar: when festivals and their quests are on. A span is its first and last day; without a year it comes back
/// each year. A festival that returns gets one more span.
/// </summary>
internal sealed class Season
{
    // The game has the days of these too. A test compares them.
    public static readonly Season Halloween = new("2022-10-01..2022-11-10");
    public static readonly Season Advent = new("2022-12-01..2023-01-05");
    public static readonly Season NewYear = new("2022-12-01..2023-01-15");
    public static readonly Season SummerFestival = new("2023-02-01..2023-02-25");
    public static readonly Season Easter = new("2023-04-01..2023-04-30");
    public static readonly Season ParkSellers = new("2022-02-08..2022-03-22");
    public static readonly Season ParkGardeners = new("2023-03-01..2023-03-21");
    public static readonly Season Valentines = new("02-07..02-20");
    public static readonly Season Snowballs = new("12-01..02-29");

    /// <summary>The first door of the advent calendar opens on the day after. Another advent needs another day.</summary>
    public static readonly DateOnly AdventEve = new(2022, 12, 9);

    // Quests that need no festival's place or people.
    public static readonly Season SummerQuest = new("06-01..08-31");
    public static readonly Season WinterQuest = new("12-01..01-15");

    /// <summary>Stands for each year. It has a 29 February.</summary>
    private const int AnyYear = 4;

    /// <summary>An evening goes on past the season's last midnight, with whatever is still open on the screen.</summary>
    private const int Evening = 4 * GameTime.Hour;

    private readonly (DateOnly First, DateOnly Last)[] spans;

    private Season(params string[] spans) =>
        this.spans = [.. spans.Select(span => span.Split("..")).Select(days => (Read(days[0]), Read(days[1])))];

    /// <summary>Finds the season that a quest names.</summary>
    public static Season Named(string name) => typeof(Season).GetField(name)?.GetValue(null) as Season
        ?? throw new InvalidOperationException($"the calendar has no season called {name}");

    public bool IsOn(long now)
    {
        DateOnly today = GameTime.DayOf(now);
        return spans.Any(span =>
        {
            DateOnly day = span.First.Year == AnyYear ? new(AnyYear, today.Month, today.Day) : today;
            return span.First <= span.Last
                ? day >= span.First && day <= span.Last
                : day >= span.First || day <= span.Last; // Over the turn of the year.
        });
    }

    /// <summary>What belongs to the season can still be done.</summary>
    public bool Allows(long now) => IsOn(now) || IsOn(now - Evening);

    /// <summary>When the season began last, up to now; the earliest date if it never did.</summary>
    public DateOnly LastBegin(long now)
    {
        DateOnly today = GameTime.DayOf(now);
        return spans.Select(span => span.First)
            .SelectMany(first => first.Year == AnyYear
                ? new[] { first.AddYears(today.Year - AnyYear), first.AddYears(today.Year - AnyYear - 1) }
                : [first])
            .Where(first => first <= today).DefaultIfEmpty().Max();
    }

    private static DateOnly Read(string day) => DateOnly.ParseExact(
        day.Length > "MM-dd".Length ? day : $"{AnyYear:0000}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture);
}
