/*
 * Holds what the game carries with it against what the artists' code draws now. One test plays
 * both versions of a skeleton side by side and compares where the bones are; the other compares
 * each drawn sheet with the PNG resource of the same name.
 */
using Pelmora.Artwork.Interface;
using Pelmora.Artwork.People;
using Pelmora.Client;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class BuiltInTests
{
    /// <summary>Things in the hands are drawn to fit the movements: whoever changes one must write the skeletons anew.</summary>
    [Fact]
    public void The_skeletons_in_the_game_are_those_that_the_artist_draws()
    {
        foreach ((BodyPlan plan, string text) in ((BodyPlan, string)[])[(BodyPlan.Person, Skeletons.Avatar), (BodyPlan.Pet, Skeletons.Pet)])
        {
            var builtIn = new SkeletonPlayer(plan.Skeleton.Value);
            var drawn = new SkeletonPlayer(SkeletonData.Read(text, "drawn")!);
            foreach (string name in drawn.Data.Animations.Keys)
            {
                Assert.True(builtIn.Play(name, true) && drawn.Play(name, true), name);
                // Both players loop and take the same 30 steps of 0.11, 3.3 in all, so a movement
                // shorter than that is also compared past its end.
                for (int frame = 0; frame < 30; frame++)
                {
                    builtIn.Advance(0.11f);
                    drawn.Advance(0.11f);
                    // Bones are matched by index, so their order counts too; positions may differ
                    // by less than 0.06.
                    Assert.True(Enumerable.Range(0, drawn.Data.Bones.Length)
                        .All(bone => (builtIn.Position(bone) - drawn.Position(bone)).Length() < 0.06f), name);
                }
            }
        }
    }

    /// <summary>They show before anything can be downloaded: whoever changes one must write them anew.</summary>
    [Fact]
    public void The_pictures_in_the_game_are_those_that_the_artist_draws()
    {
        foreach ((string name, var sheet) in InterfaceArtist.BuiltIn())
        {
            using Stream builtIn = typeof(BuiltInPictures).Assembly.GetManifestResourceStream($"Pictures/{name}.png")!;
            // ReadExactly fills the whole array or throws, where a plain Read may stop early.
            byte[] png = new byte[builtIn.Length];
            builtIn.ReadExactly(png);
            Assert.True(sheet.LooksLike(png), name);
        }
    }
}
