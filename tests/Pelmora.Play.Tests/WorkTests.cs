/*
 * Plays through the steps of each profession on a real stage and checks that the targets can be
 * reached and the shift gets paid. For each profession and step, the test goes to work, VisitAll
 * walks to the clients and ingredients, and WorkToTheEnd then serves the orders until the closing
 * window. Both walk by Click followed by Arrive, which compares the player's cell with the one
 * that SpotOf gives for the target. VisitAll must come first, as it needs the pins hidden, while
 * WorkToTheEnd clicks on them.
 */
using System.Numerics;
using Pelmora.Client;
using Pelmora.Engine;
using Pelmora.Stage;
using Xunit;

namespace Pelmora.Play.Tests;

/// <summary>The workplaces with their real furniture, whose sizes decide where one can stand and click.</summary>
public sealed class WorkTests
{
    private static IsoEngine Grid => GameManager.instance.isoEngine!;

    private static GridPoint Standing => Grid.getIsoParameters(GameManager.user_id) is var me ? new(me!.isoPointX, me.isoPointY) : default;

    [Fact]
    public void At_every_checkpoint_of_every_workplace_a_click_leads_to_each_target_and_the_shift_is_paid()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        using var inspector = new Inspector(TextWriter.Null);
        using var stage = new StagedGame(Game.OnStage("work", "places"));
        stage.SignIn();
        foreach (string profession in JobSamples.Professions)
        {
            foreach ((int i, int step) in JobSamples.Steps.Index())
            {
                JobSamples.GoToWork(stage, profession, step);
                // Steps are counted from 0 but recipes from 1, so the first step takes Recipes(1).
                // An ingredient that several recipes share is visited once.
                string[] things = [.. Career.Recipes(i + 1)!.SelectMany(recipe => recipe["Ingredients"].Names).Distinct()];
                VisitAll(stage, $"{profession} {i + 1}", [.. Enumerable.Range(1, 5).Select(n => $"Client{n}"), .. things]);
                WorkToTheEnd(stage);
            }
        }

        Assert.Empty(inspector.TakeLoggedFaults());
    }

    private static void VisitAll(StagedGame stage, string layout, string[] targets)
    {
        // The pins of the first order, which is drawn by lot, may hang before something that it doesn't need.
        SceneObject pins = World.Find("pins")!;
        pins.ActiveSelf = false;
        foreach (string target in targets)
        {
            GridPoint spot = SpotOf(target);
            // Targets that share a cell are left out, since a way between them has no steps and
            // would fail the count.
            Assert.All(targets.Where(other => SpotOf(other) != spot), other => Assert.True(
                AStar.instance!.findPath(spot.X, spot.Y, SpotOf(other).X, SpotOf(other).Y) is { Count: > 0 },
                $"{layout}: no way from {target} to {other}"));
            Click(PlaceOn(target) ?? throw new InvalidOperationException($"{layout}: {target} can't be clicked"));
            Arrive(stage, target);
        }

        pins.ActiveSelf = true;
    }

    /// <summary>Does as the pins say.</summary>
    private static void WorkToTheEnd(StagedGame stage)
    {
        JobManager job = JobManager.instance!;
        int gold = Wallet.Gold;

        // The pay depends on how far the orders lead.
        job.Dice = new Random(Career.Step);
        while (job.Order is { } order)
        {
            // Ingredients come first, in the order's own sequence; once none is missing, the
            // client is next.
            string next = order.Ingredients.FirstOrDefault(thing => !order.Has(thing)) ?? order.ClientID;

            // A notice comes when the world gets round to it, and may lie over the pin.
            World.Find("notificationsArea")?.DestroyChildren();
            Frame.StepMany(2);
            SceneObject pin = World.Find("pin" + next)!;
            // The pin's origin is in units of its canvas, while a click wants pixels: with a
            // factor of 2, (100, 50) becomes (200, 100).
            Click(pin.ToWorld(default) * pin.Canvas!.ScaleFactor);
            Arrive(stage, next);
            // An ingredient must end up in the order; a visit to the client must replace the order
            // or end the work.
            Assert.True(order.Has(next) || job.Order != order, $"nothing came of going to {next}");
        }

        stage.Until(() => StagedGame.Shown<EndJob>().Any(), "at the end of the shift", hurry: true);
        stage.Settle();
        // For a full salary of 100, anything from 75 to 100 passes.
        Assert.InRange(job.resultSalary, Career.FullSalary(Career.Step) * 3 / 4, Career.FullSalary(Career.Step));
        Assert.Equal(gold + job.resultSalary, Wallet.Gold);
        Assert.Single(StagedGame.Shown<EndJob>());
    }

    private static GridPoint SpotOf(string target) => WorkSpots.Beside(Grid.getIsoParameters(target)!)!.Value.Cell;

    private static void Arrive(StagedGame stage, string target)
    {
        // The limit is in the game's time. When it runs out the wait ends quietly, and the
        // comparison of cells below decides.
        double limit = Frame.Time + 30;
        stage.Until(() => !Tweens.IsRunning(GameManager.user_id) || Frame.Time > limit, "arrived", hurry: true);
        // The target stands on both sides only so that a failure names it.
        Assert.Equal((target, SpotOf(target)), (target, Standing));
    }

    /// <summary>Looks at a target and finds a point of the screen where it lies in front.</summary>
    private static Vector2? PlaceOn(string target)
    {
        Camera camera = GameManager.instance.mainCamera;
        Vector2 foot = Grid.getIsoObject(target)!.Position.AsVector2();
        camera.Object.Position = new Vector3(foot, -100);
        GameManager.instance.MoveCamera!.calcCameraPosAtCenter();
        Frame.StepMany(2);
        // A grid of 17 by 17 points, 0.1 apart, reaches 0.8 to each side of the foot. Number 144
        // is the foot itself and is tried first, as the points are sorted by distance.
        IEnumerable<Vector2> around = Enumerable.Range(0, 17 * 17).Select(n => new Vector2((n % 17) - 8, (n / 17) - 8) * 0.1f);
        foreach (Vector2 place in around.OrderBy(way => way.LengthSquared()).Select(way => camera.ToScreen(foot + way)))
        {
            Input.Feed(new InputFrame { Pointer = place });
            Frame.Step(0.001);
            // The game itself is asked what lies under the pointer, so a point covered by the
            // interface or by another object is passed over.
            if (!Interface.IsPointerOver && WorldClicks.Tapped()?.Name == target)
            {
                return place;
            }
        }

        return null;
    }

    private static void Click(Vector2 place)
    {
        // The pointer first gets there unpressed, then presses and lets go, with a frame for each
        // so that the game sees every change.
        foreach (bool down in (bool[])[false, true, false])
        {
            Input.Feed(new InputFrame { Pointer = place, Down = down });
            Frame.Step(0.001);
        }
    }
}
