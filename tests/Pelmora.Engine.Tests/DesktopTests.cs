using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class DesktopTests
{
    [Theory]
    [InlineData("https://example.org/a b?c=\"d\"", "https://example.org/a%20b?c=%22d%22")]
    [InlineData("http://example.org", null)]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("javascript:alert(1)", null)]
    [InlineData("https://bank.example@evil.example/", null)]
    [InlineData("-https://example.org", null)]
    [InlineData("", null)]
    public void Only_web_pages_behind_https_are_opened(string address, string? opened) => Assert.Equal(opened, Desktop.SafeLink(address));
}
