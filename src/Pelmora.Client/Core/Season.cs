using System.Globalization;

namespace Pelmora.Client;

/// <summary>
/// The calendar: when festivals, sales, news and customs are on, by <see cref="ServerDate"/>. A span is its first and last day;
/// without a year it comes back each year. A festival that returns gets one more span.
/// </summary>
internal sealed class Season
{
    // The world has the days of these too. A test compares them.
    public static readonly Season Halloween = new("2022-10-01..2022-11-10");
    public static readonly Season Advent = new("2022-12-01..2023-01-05");
    public static readonly Season NewYear = new("2022-12-01..2023-01-15");
    public static readonly Season SummerFestival = new("2023-02-01..2023-02-25");
    public static readonly Season Easter = new("2023-04-01..2023-04-30");

    /// <summary>The first door of the advent calendar opens on the day after. Another advent needs another day.</summary>
    public static readonly DateOnly AdventEve = new(2022, 12, 9);

    // People who stay in a place for a while.
    public static readonly Season SquareSellers = new("2022-01-01..2023-01-11");
    public static readonly Season ParkSellers = new("2022-02-08..2022-03-22");
    public static readonly Season ParkGardeners = new("2023-03-01..2023-03-21");
    public static readonly Season CitySellers = new("2022-02-22..2022-03-06");
    public static readonly Season Merchant = new("2022-03-01..2022-03-16");
    public static readonly Season MerchantWithQuest = new("02-15..02-29");

    // Sales, and news without a festival.
    public static readonly Season RareClothes = new("2023-03-01..2023-04-07");
    public static readonly Season RareClothesNews = new("2022-11-01..2022-12-13");
    public static readonly Season SurpriseBoxes = new("2023-04-01..2023-04-30");
    public static readonly Season PastFestivals = new("2023-05-01..2023-06-08");
    public static readonly Season CheapDiamonds = new("2023-06-01..2023-06-24");
    public static readonly Season NewClothes = new("2023-01-01..2023-01-22", "2023-04-01..2023-04-08");
    public static readonly Season ParkNews = new("2023-03-01..2023-03-21");

    // What players can do to each other.
    public static readonly Season Valentines = new("02-07..02-20");
    public static readonly Season Snowballs = new("12-01..02-29");

    /// <summary>Stands for each year. It has a 29 February.</summary>
    private const int AnyYear = 4;

    private readonly (DateOnly First, DateOnly Last)[] spans;

    private Season(params string[] spans) =>
        this.spans = [.. spans.Select(span => span.Split("..")).Select(days => (Read(days[0]), Read(days[1])))];

    public bool IsOn(DateOnly day) => spans.Any(span =>
    {
        DateOnly compared = span.First.Year == AnyYear ? new(AnyYear, day.Month, day.Day) : day;
        return span.First <= span.Last
            ? compared >= span.First && compared <= span.Last
            : compared >= span.First || compared <= span.Last; // Over the turn of the year.
    });

    private static DateOnly Read(string day) => DateOnly.ParseExact(
        day.Length > "MM-dd".Length ? day : $"{AnyYear:0000}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture);
}
