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
