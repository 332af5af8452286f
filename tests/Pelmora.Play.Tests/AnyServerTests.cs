using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>
/// Everything that the game shows, at a server that has only what every server has. A fault here is a picture, a text or a file that the
/// game should bring along, or do without.
/// </summary>
public sealed class AnyServerTests
{
    private const float SmallestFace = 12;

    /// <summary>
    /// What is asked for and done without. Lumko's home has other furniture then, and festivals and news that have their sheets elsewhere
    /// stand on a plain panel.
    /// </summary>
    private static readonly string[] leftOut =
    [
        "Aquapark//Lawn", "CarouselPark", "Vase1068", "Vase1069", "Vase1070", "LumkoHome-en: ",
        "//Defender", "//March", "//NewYear", "//UniversalShopEaster", "//Upd", "//Valentine", "//VKPromo",
    ];

    [Theory]
    [InlineData("windows")]
    [InlineData("places")]
    public void Every_server_has_all_that_is_shown_and_whatever_can_be_clicked_has_a_face(string what)
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        var faceless = new List<string>();
        IReadOnlyList<string> faults = Show.Run(
            Game.OnStage("plain", what) with { Plain = true, Pictures = false, Languages = ["en"], OnShown = LookAt }, TextWriter.Null);
        string[] missing = [.. faceless, .. faults.Where(fault => !leftOut.Any(fault.Contains))];
        Assert.True(missing.Length == 0, string.Join(Environment.NewLine, missing));

        void LookAt(string sample, IReadOnlySet<Component> before)
        {
            faceless.AddRange(
                from control in StagedGame.Shown<Control>()
                let face = control.Object.Get<Image>()?.Rect
                where !before.Contains(control) && face is not null && MathF.Min(face.Width, face.Height) < SmallestFace
                select $"{sample}: {control.Object.Name} is only {face.Width:0} x {face.Height:0}");
            faceless.AddRange(
                from window in StagedGame.Shown<GameWindow>()
                where !window.IsBuilt
                select $"{sample}: {window.Object.Name} waits for a message that not every server sends");
        }
    }
}
