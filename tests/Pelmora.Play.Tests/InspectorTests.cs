/*
 * Puts the stage's inspector itself to the test: one test lays a text into a box and asks whether
 * it is reported, the other causes errors and failed lookups and reads them back as faults. Both
 * work on the one static world, so it is reset before each test and again after it.
 */
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The sweeps over all windows and places are only worth what the stage notices.</summary>
public sealed class InspectorTests : IDisposable
{
    private readonly Inspector inspector = new(TextWriter.Null);

    public InspectorTests() => Engine.World.Reset();

    public void Dispose()
    {
        Engine.World.Reset();
        inspector.Dispose();
    }

    [Theory]
    [InlineData("Buy", 100, 10, false)]
    [InlineData("A text of several words and lines", 150, 150, false)]
    [InlineData("A text of several words and lines", 150, 30, true)]
    [InlineData("Достопримечательность", 150, 150, true)]
    public void A_text_must_stand_in_its_box(string text, float width, float height, bool isFault)
    {
        Canvas.Create("layer", 0, new(1280, 768)).Text(text, at: default, (width, height), new Lettering(20));
        Assert.Equal(isFault, Inspector.FaultsOnScreen(Inspector.Texts()).Any());
    }

    [Fact]
    public void Errors_and_what_the_game_misses_are_faults()
    {
        var managers = new SceneObject("managers");
        managers.Add<LocalizationManager>().GetLocalizedValue("NoSuchKey");
        _ = new Atlas(null!, null, [])["NoSuch.png"];
        Log.Error("a window", new InvalidOperationException("on purpose"));
        // The warning must not turn up below: exactly three faults are accepted, in the order in
        // which they were caused.
        Log.Warn("onClose");
        Assert.Collection(
            inspector.TakeLoggedFaults(),
            fault => Assert.Contains("NoSuchKey", fault, StringComparison.Ordinal),
            fault => Assert.Contains("NoSuch.png", fault, StringComparison.Ordinal),
            fault => Assert.Contains("on purpose", fault, StringComparison.Ordinal));
    }
}
