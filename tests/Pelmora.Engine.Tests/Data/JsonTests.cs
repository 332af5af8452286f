/*
 * Pins down how Json reads and writes text and how lenient its accessors are. The theories compare
 * exact output or refusal for single inputs, and the facts build messages step by step, so there
 * the order of the calls decides what is written. Nothing is shared between the tests.
 */
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class JsonTests
{
    /// <summary>
    /// Fifteen significant digits are kept, which is why 0.7f shows its single-precision error.
    /// Whole values keep ".0", and from 1e15 upwards or at 0.00001 the exponent form takes over.
    /// </summary>
    [Theory]
    [InlineData(1.0, "1.0")]
    [InlineData(0.5, "0.5")]
    [InlineData((double)0.7f, "0.699999988079071")]
    [InlineData(0.0001, "0.0001")]
    [InlineData(0.00001, "1E-05")]
    [InlineData(1e15, "1E+15")]
    [InlineData(999999999999999d, "999999999999999.0")]
    [InlineData(1.2345678901234568e17, "1.23456789012346E+17")]
    [InlineData(-0.0, "0.0")]
    public void Decimals_are_written_as_they_are_signed(double value, string written) => Assert.Equal(written, new Json(value).Write());

    /// <summary>
    /// A repeated name keeps its first place but takes the last value: "a" stays ahead of "b" and
    /// becomes 2.
    /// </summary>
    [Theory]
    [InlineData("{ 'a' : 1, /* first */ \"b\":[1, null, {}], // end\n \"a\": 2 }", "{\"a\":2,\"b\":[1,null,{}]}")]
    [InlineData("\"\\u041f/\\uD83D\\uDE00\\t\\u000b'\"", "\"\\u041F/\\uD83D\\uDE00\\t\\u000B'\"")]
    [InlineData("[2147483647, 2147483648, -5, true]", "[2147483647,2147483648,-5,true]")]
    public void Documents_are_read_and_written(string source, string written) => Assert.Equal(written, Json.Parse(source).Write());

    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":1")]
    [InlineData("{a:1}")]
    [InlineData("[1 2]")]
    [InlineData("\"\\q\"")]
    [InlineData("{} x")]
    [InlineData("\"abc")]
    [InlineData("{} /* x")]
    public void Garbage_is_refused(string source) => Assert.False(Json.TryParse(source, out _));

    [Fact]
    public void Any_text_survives_writing_and_reading()
    {
        string text = string.Concat(Enumerable.Range(0, 0x250).Select(unit => (char)unit)) + "\u2028😀";
        Assert.Equal(text, Json.Parse(new Json(text).Write()).Text);
    }

    /// <summary>
    /// Recursion without a depth limit would overflow the stack here, and .NET can't catch that.
    /// </summary>
    [Fact]
    public void Endless_nesting_is_refused() => Assert.False(Json.TryParse(new string('[', 100000), out _));

    [Fact]
    public void Members_keep_their_place_and_empty_values_become_what_is_put_into_them()
    {
        var message = new Json { { "command", "buy" }, { "count", 1 } };
        message["list"] = new Json();
        message["command"] = "sell";
        // Removing gives up the place, so "count" comes back behind "list", while the overwritten
        // "command" stays first.
        message.Remove("count");
        message["count"] = 2;
        var holes = new Json();
        // Adding turns the empty value into an array, but the empty element itself isn't written.
        holes.Add(new Json());
        message["holes"] = holes;
        Assert.Equal("{\"command\":\"sell\",\"list\":{},\"count\":2,\"holes\":[]}", message.Write());

        message["pairs"] = Json.Parse("[[1,{}],\"a\"]");
        Json copy = message.Clone();
        Assert.Equal(message.Write(), copy.Write());
        copy["count"] = "3";
        Assert.Equal(2, message["count"].Int);
        Assert.Equal(3, copy["count"].Int);
        Assert.Throws<InvalidOperationException>(() => copy["count"].AsLong);
        Assert.Equal("5", Json.Parse("5.0").Text);
        Assert.Equal("True", Json.Parse("true").Text);
    }

    [Fact]
    public void What_a_message_lacks_is_told_from_what_it_has()
    {
        Json message = Json.Parse("""{"id": 7, "note": null, "home": {"rooms": [1, "2", {"3": 0}]}, "long": "4000000000"}""");
        Assert.Equal(("7", "", "none"), (message.TextOf("id"), message.TextOf("note"), message.TextOf("name", "none")));
        // 4000000000 doesn't fit an int, so IntOf falls back to -1; LongOf reads it even from a
        // string.
        Assert.Equal((7, -1, 4000000000, 0), (message.IntOf("id"), message.IntOf("long", -1), message.LongOf("long"), message.LongOf("note")));
        Json rooms = message.Find("home", "rooms")!;
        // In an array Contains compares elements as text; "3" is just a name inside a nested
        // object. In an object it looks for names.
        Assert.Equal([true, true, false], ((string[])["1", "2", "3"]).Select(rooms.Contains));
        Assert.True(message.Contains("id"));
        Assert.False(message.Contains("7"));
        Assert.Null(message.Find("rooms", "home"));
        Assert.Null(message.Find("id", "home"));
    }
}
