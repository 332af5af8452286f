/*
 * Checks which addresses Desktop lets through and how it picks a language from the environment.
 * The language test changes variables of the whole process and therefore has to put them back.
 */
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class DesktopTests
{
    /// <summary>
    /// In the address with "@", the part before it is user information and the host is what
    /// follows, so it is refused although it begins with https.
    /// </summary>
    [Theory]
    [InlineData("https://example.org/a b?c=\"d\"", "https://example.org/a%20b?c=%22d%22")]
    [InlineData("http://example.org", null)]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("https://bank.example@evil.example/", null)]
    [InlineData("-https://example.org", null)]
    [InlineData("", null)]
    public void Only_web_pages_behind_https_are_opened(string address, string? opened) => Assert.Equal(opened, Desktop.SafeLink(address));

    /// <summary>
    /// The first variable that isn't empty decides, in the order LC_ALL, LC_MESSAGES, LANG; "C" and
    /// "POSIX" give "en".
    /// </summary>
    [Theory]
    [InlineData("", "", "ru_RU.UTF-8", "ru")]
    [InlineData("", "ru", "en_GB.UTF-8", "ru")]
    [InlineData("en_US.UTF-8", "ru_RU", "ru_RU", "en")]
    [InlineData("", "", "RU", "ru")]
    [InlineData("", "", "C.UTF-8", "en")]
    [InlineData("POSIX", "", "", "en")]
    [InlineData("", "", "", "en")]
    public void The_system_tells_its_language(string all, string messages, string usual, string expected)
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "there it isn't told by variables");
        (string Name, string Value)[] told = [("LC_ALL", all), ("LC_MESSAGES", messages), ("LANG", usual)];
        // An unset variable is remembered as null, and setting null removes it again.
        string?[] before = [.. told.Select(static variable => Environment.GetEnvironmentVariable(variable.Name))];
        try
        {
            Array.ForEach(told, static variable => Environment.SetEnvironmentVariable(variable.Name, variable.Value));
            Assert.Equal(expected, Desktop.Language());
        }
        finally
        {
            for (int i = 0; i < told.Length; i++)
            {
                Environment.SetEnvironmentVariable(told[i].Name, before[i]);
            }
        }
    }
}
