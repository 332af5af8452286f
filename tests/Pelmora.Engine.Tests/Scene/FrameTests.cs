/*
 * Checks what happens from frame to frame: the life of components, fixed ticks, routines, waits,
 * tweens, scenes, the object tree and signals. No real time passes for most of it, as Frame.Step
 * and Frame.StepMany move the clock by the seconds they are given. Recorder writes its callbacks
 * into one static list, which the constructor empties, so that tests can compare the exact order
 * of calls.
 */
using System.Collections;
using Xunit;

namespace Pelmora.Engine.Tests;

public sealed class FrameTests : SceneTest
{
    private sealed class Recorder : Component
    {
        /// <summary>
        /// Shared by all recorders, so that the order between different components can be seen as
        /// well as that within one.
        /// </summary>
        public static readonly List<string> Calls = [];

        /// <summary>
        /// Still empty while Created runs, since a caller can only set it once Add has returned.
        /// That is why the expected lists have " created" without a name.
        /// </summary>
        public string Field = "";

        public bool Throws;

        public void Say(string what) => Calls.Add(Field + " " + what);

        protected override void Created() => Say("created");

        protected override void Started() => Say("started");

        protected override void Update()
        {
            Say("update");
            // Throws after the entry is written, so the list shows that the update was reached.
            if (Throws)
            {
                throw new InvalidOperationException("on purpose");
            }
        }

        protected override void LateUpdate() => Say("late");

        protected override void Activated() => Say("shown");

        protected override void Destroyed() => Say("destroyed");
    }

    private sealed class Ticker : Component
    {
        public int Ticks { get; private set; }

        protected override void FixedUpdate() => Ticks++;
    }

    /// <summary>
    /// xUnit makes a new instance for each test case, but the list is static and would carry over
    /// the calls of the case before.
    /// </summary>
    public FrameTests() => Recorder.Calls.Clear();

    /// <summary>Pictures that move by ticks would run faster on a faster machine.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(144)]
    public void Ticks_are_as_many_at_any_frame_rate(int framesInSecond)
    {
        Ticker ticker = new SceneObject("thing").Add<Ticker>();
        // Lets the ticker start, so the count begins with a component that is already running.
        Frame.Step(0.001);
        int before = ticker.Ticks;
        Frame.StepMany(4 * framesInSecond, seconds: 1.0 / framesInSecond);
        // Four seconds at 50 ticks a second make 200. One more or less is allowed for where the
        // frames fall between two ticks.
        Assert.InRange(ticker.Ticks - before, 199, 201);

        // A machine that slept for a minute doesn't catch up on it.
        before = ticker.Ticks;
        Frame.Step(60);
        // A full minute would be 3000 ticks. At most one second's worth may be run.
        Assert.InRange(ticker.Ticks - before, 1, 50);
    }

    [Fact]
    public void A_component_is_created_at_once_started_with_its_fields_set_and_ended_once()
    {
        ExpectError("on purpose");
        var thing = new SceneObject("thing");
        Recorder a = thing.Add<Recorder>();
        a.Field = "a";
        // Its update fails in the first frame, and yet b is updated after it and a still gets its
        // late update.
        a.Throws = true;
        a.Gone.Add(() => a.Say("gone"));
        thing.Add<Recorder>().Field = "b";
        Frame.Step(0.03);
        thing.Destroy();
        // The repeated calls must add nothing: in the list below each end appears once, and the
        // two later frames leave no trace.
        thing.Destroy();
        a.Destroy();
        Assert.False(a.Exists());
        Assert.Null(World.Find("thing"));
        Frame.Step(0.03);
        Frame.Step(0.03);

        // Each phase goes through all components before the next begins. At the end, listeners of
        // Gone hear of it before the component's own Destroyed runs.
        Assert.Equal(
            [" created", " created", "a started", "b started", "a update", "b update", "a late", "b late",
                "a gone", "a destroyed", "b destroyed"],
            Recorder.Calls);
        Assert.Contains(Lines, line => line.Contains("on purpose", StringComparison.Ordinal));
    }

    [Fact]
    public void A_hidden_component_starts_when_it_is_first_shown()
    {
        var parent = new SceneObject("parent") { ActiveSelf = false };
        new SceneObject("child", parent).Add<Recorder>().Field = "c";
        Frame.Step(0.03);
        // Created doesn't wait for the object to be shown; Started and the updates do.
        Assert.Equal([" created"], Recorder.Calls);
        parent.ActiveSelf = true;
        Frame.Step(0.03);
        // The first showing is reported as started alone, without a "shown" entry.
        Assert.Equal([" created", "c started", "c update", "c late"], Recorder.Calls);

        // Later it is told of each time that it comes back, and only then.
        Recorder.Calls.Clear();
        parent.ActiveSelf = false;
        Frame.Step(0.03);
        parent.ActiveSelf = true;
        parent.Add<Camera>();
        parent.SetParent(new SceneObject("room"));
        // No frame has passed since the parent was shown again, so the call comes at once. Adding
        // a component to the parent or moving it elsewhere doesn't count as another showing.
        Assert.Equal(["c shown"], Recorder.Calls);
    }

    [Fact]
    public void Routines_run_to_their_first_wait_in_the_call_and_inner_ones_cost_no_frame()
    {
        Recorder owner = new SceneObject().Add<Recorder>();
        Routine outer = owner.StartRoutine(Outer());
        // No frame has been stepped yet. Skip drops the entry from Created, and Trim removes the
        // blank that the empty Field leaves. The inner routine ends without waiting, so the outer
        // one goes on in the same call.
        Assert.Equal(["outer", "inner", "back"], Recorder.Calls.Skip(1).Select(c => c.Trim()));
        Frame.Step(0.03);
        // The first step takes the routine from one null to the next, and the second step takes it
        // to its end.
        Assert.True(outer.IsRunning);
        Frame.Step(0.03);
        Assert.Equal(RoutineState.Finished, outer.State);

        IEnumerator Outer()
        {
            owner.Say("outer");
            yield return Inner();
            owner.Say("back");
            yield return null;
            yield return null;
        }

        IEnumerator Inner()
        {
            owner.Say("inner");
            yield break;
        }
    }

    [Fact]
    public void Stopping_a_routine_cleans_up_the_whole_chain_and_frees_those_who_wait()
    {
        ExpectError("on purpose");
        Recorder owner = new SceneObject().Add<Recorder>();
        Recorder other = new SceneObject().Add<Recorder>();
        int cleaned = 0;
        Routine failing = other.StartRoutine(Fail());
        Routine long1 = owner.StartRoutine(Chain());
        // Waits for long1 first. It belongs to other, so it outlives the destruction of the owner.
        Routine waiter = other.StartRoutine(WaitFor(long1, failing));
        Frame.Step(0.03);
        Assert.Equal(RoutineState.Failed, failing.State);
        Assert.True(waiter.IsRunning);
        // Stops long1 while it waits for the inner routine. Both finally blocks must run within
        // this call, which is why cleaned is 2 before the next frame.
        owner.Object.Destroy();
        Assert.Equal(RoutineState.Stopped, long1.State);
        Assert.Equal(2, cleaned);
        // Stopping a routine that has already stopped is allowed and changes nothing for those who
        // wait for it.
        long1.Stop();
        Frame.Step(0.03);
        // One step is enough for both waits: long1 is stopped and failing has failed long before,
        // so neither holds the waiter up.
        Assert.Equal(RoutineState.Finished, waiter.State);

        IEnumerator Chain()
        {
            try
            {
                yield return Endless();
            }
            finally
            {
                cleaned++;
            }
        }

        IEnumerator Endless()
        {
            try
            {
                while (true)
                {
                    yield return null;
                }
            }
            finally
            {
                cleaned++;
            }
        }

        static IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }

        static IEnumerator WaitFor(params Routine[] all)
        {
            foreach (Routine one in all)
            {
                yield return one;
            }
        }
    }

    [Fact]
    public void Waits_count_game_time_and_a_condition_has_its_limit()
    {
        Recorder owner = new SceneObject().Add<Recorder>();
        bool ready = false;
        Routine timed = owner.StartRoutine(One(Wait.Seconds(0.3)));
        Routine limited = owner.StartRoutine(One(Wait.Until(() => false, 0.2)));
        Routine met = owner.StartRoutine(One(Wait.Until(() => ready)));
        // At 0.2 s the limit of the second wait is reached though its condition never holds, while
        // the first still lacks 0.1 s.
        Frame.StepMany(2, 0.1);
        Assert.True(timed.IsRunning);
        Assert.False(limited.IsRunning);
        ready = true;
        Frame.Step(0.1);
        Assert.False(timed.IsRunning);
        Assert.False(met.IsRunning);

        // While the machine sleeps the game stands still, and the real time goes on.
        Routine game = owner.StartRoutine(One(Wait.Seconds(5)));
        Routine real = owner.StartRoutine(One(Wait.RealSeconds(5)));
        Frame.Step(20);
        // Game time advances by less than 5 s for this one long frame, while real time takes the
        // full 20.
        Assert.Equal((true, false), (game.IsRunning, real.IsRunning));

        static IEnumerator One(IWaitable wait)
        {
            yield return wait;
        }
    }

    [Fact]
    public void A_chain_of_tweens_loses_no_time_and_ends_exactly()
    {
        float last = -1;
        double total = 0;
        int legs = 0;
        Next();
        Frame.Step(0.1);
        // The first frame shows the starting value, whatever its length. Time counts for the tween
        // from the next one on.
        Assert.Equal(0, last);
        while (legs < 4)
        {
            Frame.Step(0.1);
            total += 0.1;
        }

        // Four legs of 0.15 s take 0.6 s, not 0.8 as they would with each one rounded up to whole frames.
        Assert.Equal(0.6, total, 6);

        // Only what follows at once gets the rest of the time.
        Tweens.Start("leg", 0, 1, 0.15, Ease.Linear, static _ => { }, static () => { });
        Assert.True(Tweens.IsRunning("leg"));
        // The frames reach 0, 0.1 and 0.2 s, so the leg of 0.15 s ends with 0.05 s to spare.
        Frame.StepMany(3, 0.1);
        Assert.False(Tweens.IsRunning("leg"));
        Tweens.Start("later", 3, 4, 1, Ease.Linear, value => last = value);
        Frame.Step(0.1);
        // With the spare time added it would be 3.05 here.
        Assert.Equal(3, last);

        void Next() => Tweens.Start("leg", 0, 10, 0.15, Ease.ElasticOut, value => last = value, () =>
        {
            // The last value must be set before the completion is called, and exactly, even for a
            // curve that swings past its end.
            Assert.Equal(10, last);
            if (++legs < 4)
            {
                // Started from within the completion and under the same key, so this leg takes
                // over the time that the last one left.
                Next();
            }
        });
    }

    [Fact]
    public void A_new_tween_under_a_running_key_replaces_it_without_its_completion()
    {
        bool completed = false;
        float value = 0;
        Tweens.Start("move", 0, 10, 1, Ease.Linear, v => value = v, () => completed = true);
        Frame.StepMany(3, 0.1);
        // Starts from where the first tween has got to, so the value doesn't jump. Only the
        // shorter one runs from here, and the completion of the first is dropped.
        Tweens.Start("move", value, 0, 0.1, Ease.Linear, v => value = v);
        Frame.StepMany(20, 0.1);
        Assert.False(completed);
        Assert.Equal(0, value);
        Assert.Equal(0, Tweens.Count);

        // Nor does anything move on whose owner has gone.
        Recorder owner = new SceneObject().Add<Recorder>();
        Tweens.Start("move", 5, 10, 0.2, Ease.Linear, v => value = v, () => completed = true, owner);
        // Brings only the starting value of 5. If the tween went on after its owner's end, it
        // would reach 10 and call the completion.
        Frame.Step(0.1);
        owner.Object.Destroy();
        Frame.StepMany(5, 0.1);
        Assert.Equal((false, 5), (completed, value));
    }

    /// <summary>Whatever moves begins and ends where it should, without a jump, and is fast where its curve's name says.</summary>
    [Fact]
    public void Curves_hurry_at_the_end_that_they_are_named_after()
    {
        var ways = new Dictionary<string, float[]>();
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            var way = new List<float>();
            Tweens.Start("way", 0, 1, 1, ease, way.Add);
            // One frame for the starting value and a hundred for the second itself, so way[50] is
            // the value at half time and way[25] that at a quarter.
            Frame.StepMany(101, 0.01);
            float half = way[50];
            string name = ease.ToString();
            ways[name] = [.. way];
            Assert.Equal((0, 1), (way[0], way[^1]));
            // Steps may also go back, since some curves swing. A change of more than 0.2 within
            // 0.01 s would be a visible jump.
            Assert.All(way.Zip(way.Skip(1)), step => Assert.InRange(step.Second - step.First, -0.2f, 0.2f));
            // InOut has to be asked for first, because such names end with Out as well. A name
            // with none of the endings must run evenly, with about 0.25 after a quarter of the
            // time.
            Assert.True(name.EndsWith("InOut", StringComparison.Ordinal) ? Math.Abs(half - 0.5f) < 0.001f && way[25] < 0.2f
                : name.EndsWith("In", StringComparison.Ordinal) ? half < 0.3f
                : name.EndsWith("Out", StringComparison.Ordinal) ? half > 0.7f
                : way[25] is > 0.24f and < 0.26f, name);
        }

        // The higher the power, the slower the start: at half time, 0.5 to the second, third and
        // fourth power is 0.25, 0.125 and 0.0625.
        Assert.True(ways["CubicIn"][50] < ways["QuadraticIn"][50] && ways["QuarticIn"][50] < ways["CubicIn"][50]);
        Assert.True(ways["CubicOut"][50] > ways["QuadraticOut"][50] && ways["QuarticOut"][50] > ways["CubicOut"][50]);
        Assert.True(ways["CubicInOut"][25] < ways["QuadraticInOut"][25]);
    }

    [Fact]
    public void Tweens_that_take_no_time_do_not_hold_the_frame_up()
    {
        int rounds = 0;
        // The limit of 100 ends the chain even if it all ran within one frame, so a mistake shows
        // as a wrong count and not as a test that hangs.
        void Again() => Tweens.Start("again", 0, 1, 0, Ease.Linear, static _ => { }, ++rounds < 100 ? Again : null);
        Again();
        Frame.StepMany(3);
        // One round from the call itself and one from each of the three frames.
        Assert.Equal(4, rounds);
    }

    [Fact]
    public void One_pause_serves_a_whole_loop_and_allocates_nothing()
    {
        int rounds = 0;
        System.Collections.IEnumerator Loop()
        {
            // The same wait is yielded each time, so it has to begin anew whenever the routine
            // comes back to it.
            for (IWaitable pause = Wait.Seconds(0.5); ; rounds++)
            {
                yield return pause;
            }
        }

        Routines.Start(Loop(), null);
        // The first second lets anything that is set up only once be allocated before the
        // measurement begins.
        Frame.StepMany(10, 0.1);
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        Frame.StepMany(20, 0.1);
        // Three seconds in all make six pauses of 0.5 s. The bytes are read before Assert.Equal is
        // entered, so its own allocations don't count.
        Assert.Equal((6, bytes), (rounds, GC.GetAllocatedBytesForCurrentThread()));
    }

    [Fact]
    public void A_place_takes_only_its_own_things_along()
    {
        World.RegisterScene("room", static () => _ = new SceneObject("chair"));
        Scene room = World.LoadScene("room")!;
        // Made after the room was loaded and so not part of it, as the single root confirms.
        var guest = new SceneObject("guest");
        SceneObject chair = Assert.Single(room.Roots);
        Assert.Same(room, World.FindScene("room"));
        World.UnloadScene(room);
        // The room is gone from the list by now, so this asks for the first of the remaining
        // scenes. The guest must survive that too.
        World.UnloadScene(World.Scenes[0]);
        Assert.Equal((false, true), (chair.IsAlive, guest.IsAlive));
        Assert.Null(World.FindScene("room"));
        Assert.Null(World.LoadScene("nowhere"));
    }

    [Fact]
    public void What_is_put_last_lies_in_front_of_its_neighbours()
    {
        var window = new SceneObject("window");
        SceneObject[] parts = [.. "abcd".Select(name => new SceneObject(name.ToString(), window))];
        parts[0].SetLast();
        parts[3].SetFirst();
        parts[1].Index = 2;
        // The order goes from abcd to bcda, then dbca, and with b at index 2 to dcba.
        Assert.Equal("dcba", string.Concat(window.Children.Select(static part => part.Name)));
        Assert.Equal(3, parts[0].Index);
    }

    [Fact]
    public void The_destroyed_do_not_come_back_and_keep_no_children()
    {
        var root = new SceneObject("root");
        var gone = new SceneObject("gone", root);
        gone.Destroy();
        // Neither a new place among the siblings nor a new parent may put a destroyed object back
        // into the tree.
        gone.SetLast();
        gone.SetParent(root);
        Assert.Empty(root.Children);

        Camera late = new SceneObject("late", gone).Add<Camera>();
        var rescued = new SceneObject("rescued", gone);
        // Taken out before the next frame, so it escapes the end that comes to whatever is still
        // under the destroyed parent.
        rescued.SetParent(root);
        Frame.Step(0.1);
        Assert.False(late.IsAlive);
        Assert.True(rescued.IsAlive);
    }

    [Fact]
    public void Listeners_may_leave_join_and_fail_while_a_signal_is_raised()
    {
        ExpectError("on purpose");
        var signal = new Signal<int>();
        var heard = new List<string>();
        void Second(int n) => heard.Add("second");
        // Changes the list while it is being raised. What is removed is no longer called in the
        // same round, and what is added waits for the next one.
        void First(int n)
        {
            heard.Add("first");
            signal.Remove(First);
            signal.Remove(Second);
            signal.Add(Late);
            throw new InvalidOperationException("on purpose");
        }

        void Late(int n) => heard.Add("late");
        signal.Add(First);
        // Adding it again doesn't lead to a second call: "first" is heard once and never after its
        // removal.
        signal.Add(First);
        signal.Add(Second);
        signal.Add(n => heard.Add("third"));
        signal.Raise(1);
        signal.Raise(1);
        // The first round gives "first" and "third", as the exception doesn't stop the rest. The
        // second gives "third" and "late".
        Assert.Equal(["first", "third", "third", "late"], heard);
        signal.Clear();
        signal.Raise(1);
        Assert.Equal((4, 0), (heard.Count, signal.Count));
    }

    [Fact]
    public void A_listener_goes_with_its_component()
    {
        var signal = new Signal();
        Camera owner = new SceneObject("owner").Add<Camera>();
        signal.Add(owner, static () => { });
        Assert.Equal(1, signal.Count);
        owner.Destroy();
        Frame.Step(0.1);
        signal.Add(owner, static () => { });
        // The old listener has gone with its owner, and the new one isn't taken on, because its
        // owner is already destroyed.
        Assert.Equal(0, signal.Count);
    }
}
