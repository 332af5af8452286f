/*
 * Checks how Color reads hex text, packs itself into bytes and mixes.
 */
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class ColorTests
{
    /// <summary>
    /// Text runs red, green, blue, alpha, while the packed number has alpha highest and red lowest.
    /// Short forms double each digit: "f80" is FF8800. ToHex leaves alpha out.
    /// </summary>
    [Theory]
    [InlineData("#FF8000", 0xFF0080FF, "FF8000")]
    [InlineData("ff800080", 0x800080FF, "FF8000")]
    [InlineData("#f80", 0xFF0088FF, "FF8800")]
    [InlineData("f808", 0x880088FF, "FF8800")]
    [InlineData("", null, null)]
    [InlineData("#ggg", null, null)]
    [InlineData("FF80001", null, null)]
    public void Colours_are_read_as_they_are_written(string text, uint? bytes, string? written)
    {
        Color? color = Color.Parse(text);
        Assert.Equal((bytes, written), (color?.ToBytes(), color?.ToHex()));
    }

    [Fact]
    public void Halfway_between_two_colours_lies_the_middle_of_all_their_parts() =>
        Assert.Equal(new Color(0.5f, 0.5f, 1, 0.75f), Color.Mix(new Color(0, 1, 1, 0.5f), new Color(1, 0, 1), 0.5f));
}
