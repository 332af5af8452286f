using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>Every window and place of the game, opened as the stage's samples tell. The pictures are kept in artifacts/play.</summary>
public sealed class WindowTests
{
    [Fact]
    public void Windows_have_all_their_pictures_and_words_in_both_languages_and_look_as_approved() => Sweep("windows");

    [Fact]
    public void Places_get_ready_with_all_their_pictures_and_words_in_both_languages_and_look_as_approved() => Sweep("places");

    /// <summary>Another server's sheets lack what only this game draws. Windows that show none of it are as in the other test.</summary>
    [Fact]
    public void Whatever_can_be_clicked_has_a_face_in_a_world_without_the_pictures_of_this_game()
    {
        const float Smallest = 12;
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        var faceless = new List<string>();
        ShowOptions options = Game.OnStage("plain", "windows") with
        {
            Names = [.. ApprovedArrangements.With("windows", OwnPictures.Names.ToHashSet())],
            Plain = true,
            Pictures = false,
            Languages = ["en"],
            OnShown = LookAt,
        };
        IReadOnlyList<string> faults = Show.Run(options, TextWriter.Null);
        Assert.True(faults.Count + faceless.Count == 0, string.Join(Environment.NewLine, [.. faceless, .. faults]));

        void LookAt(string sample, IReadOnlySet<Component> before) => faceless.AddRange(
            from control in StagedGame.Shown<Control>()
            let face = control.Object.Get<Image>()?.Rect
            where !before.Contains(control) && face is not null && MathF.Min(face.Width, face.Height) < Smallest
            select $"{sample}: {control.Object.Name} is only {face.Width:0} x {face.Height:0}");
    }

    private static void Sweep(string what)
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        ShowOptions options = Game.OnStage(what, what);
        var looks = new ApprovedArrangements(what);
        IReadOnlyList<string> faults = looks.Show(options);
        Assert.True(faults.Count == 0, string.Join(Environment.NewLine, faults));
        looks.Check(options.Folder);
    }
}
