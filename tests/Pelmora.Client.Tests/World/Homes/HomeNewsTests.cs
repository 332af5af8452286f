using Xunit;

namespace Pelmora.Client.Tests;

public sealed class HomeNewsTests
{
    /// <summary>The game's day begins at 21:00 by the server's clock.</summary>
    [Theory]
    [InlineData("2022-12-13T12:00:00Z", "UpdateNews3 AdventCalendar")]
    [InlineData("2022-12-14T12:00:00Z", "AdventCalendar")]
    [InlineData("2023-01-05T12:00:00Z", "AdventCalendar UpdateNewsSimple")]
    [InlineData("2023-03-31T20:59:59Z", "UpdateNews3")]
    [InlineData("2023-03-31T22:00:00Z", "UpdateNews3 UpdateNewsSimple UpdateNewsBoxes UpdateNewsEvent")]
    [InlineData("2023-04-08T12:00:00Z", "UpdateNewsSimple UpdateNewsBoxes UpdateNewsEvent")]
    [InlineData("2023-06-08T12:00:00Z", "UpdateNews6 UpdateNews5")]
    [InlineData("2026-12-26T12:00:00Z", "")]
    public void News_open_on_their_days(string time, string windows) =>
        Assert.Equal(windows, string.Join(' ',
            HomeNews.On((int)DateTimeOffset.Parse(time, System.Globalization.CultureInfo.InvariantCulture).ToUnixTimeSeconds())));
}
