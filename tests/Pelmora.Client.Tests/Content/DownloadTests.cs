/*
 * Runs the downloads of AssetsManager against a ContentHost on the loopback address, and tells
 * fetched files from cached ones by the names in host.Asked. The host answers on threads of its
 * own, while the loads are routines that move on as Run, Until or the Frame calls step the game.
 * The cache field opens the same folder that the managers use, so a test can plant or damage a
 * copy there. Restart puts a new manager on that folder, which plays a later start of the game.
 */
using System.Collections;
using System.Text;
using Pelmora.Engine;
using Xunit;

namespace Pelmora.Client.Tests.Content;

public sealed class DownloadTests : SceneTest
{
    private readonly string folder = TestFolder.Create("pelmora-content");
    private readonly ContentHost host = new();
    private readonly AssetsManager assets;
    private readonly DeviceStorage cache;

    /// <summary>
    /// DataFolder is set before the manager is made, and the cache below it is the one that getJSON
    /// and getXML read.
    /// </summary>
    public DownloadTests()
    {
        GameSettings.Current = new GameSettings { DataFolder = folder };
        GameManager.sceneIsLoading = false;
        cache = new DeviceStorage(Path.Combine(folder, "cache"));
        assets = new SceneObject("Game").Add<AssetsManager>();
    }

    /// <summary>
    /// Disposing of the host also releases answers that still wait at Open or Drip. The folder goes
    /// last, when the scene and the host are done with it.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        host.Dispose();
        GameSettings.Current = new GameSettings();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void What_the_manifest_tells_to_be_unchanged_costs_no_request()
    {
        host.Put("cacheControlCRN.json", """{"Shop.json":{"size":7,"date":"May 1"}}""");
        host.Put("Shop.json", """{"a":1}""");
        // The manifest has to be loaded first: its size and date are what a later start compares.
        // Size 7 is the length of {"a":1}.
        Run(assets.loadWWWCacheControl(host.Address + "cacheControlCRN.json"));
        Run(LoadShop());
        Assert.Equal(1, assets.getJSON("Shop")!["a"].Int);

        // A later start: nothing is remembered but the files.
        AssetsManager later = Restart("""{"Shop.json":{"size":"7","date":"May 1"}}""");
        // The size comes as the text "7" here and came as a number before, and both must count as
        // equal. The load is done right after Start, without a frame in between, so nothing can
        // have been waited for.
        Routine load = Routines.Start(later.loadWWWJSON("Shop", host.Address + "Shop.json"), null);
        Assert.True(load.IsDone);
        Assert.Single(host.Asked, "Shop.json");

        // Another date, another size and a missing entry cost one request each. The second {}
        // shows that a file without an entry is fetched again at every start, even if the last
        // manifest didn't have it either.
        foreach (string manifest in (string[])
            ["""{"Shop.json":{"size":7,"date":"May 2"}}""", """{"Shop.json":{"size":8,"date":"May 2"}}""", "{}", "{}"])
        {
            later = Restart(manifest);
            // Counted after Restart, which adds the request for the manifest itself.
            int before = host.Asked.Count;
            Run(later.loadWWWJSON("Shop", host.Address + "Shop.json"));
            Assert.Equal(before + 1, host.Asked.Count);
        }
    }

    /// <summary>The first file of all tells whether this game is still the right one.</summary>
    [Theory]
    [InlineData(1, "1", "AppUpdater", "ru_RU.UTF-8", "ru")]
    [InlineData(0, "1", "SocialLogin", "de_DE.UTF-8", "en")]
    [InlineData(1, "0", "SocialLogin", "en_GB.UTF-8", "en")]
    public void Only_a_newer_release_that_all_need_keeps_a_game_from_its_start(
        int ahead, string isNeeded, string window, string system, string language)
    {
        host.Put("appVersionPL.json", $$"""{"show_update":"{{isNeeded}}","version":{{Main.appVersion + ahead}} }""");
        GameSettings.Current = GameSettings.Current with { ContentScheme = "http", ContentHost = new Uri(host.Address).Authority };
        string? before = Environment.GetEnvironmentVariable("LC_ALL");
        // The language of the system is read from LC_ALL while the first scene starts, so the
        // variable stays set until a window has opened. de_DE has no texts of its own here and
        // ends as en.
        Environment.SetEnvironmentVariable("LC_ALL", system);
        FirstScene.Build();
        SceneObject windows = World.Find("StartWindows")!;
        Until(() => windows.Children.Count > 0);
        Environment.SetEnvironmentVariable("LC_ALL", before);
        (string chosen, GameManager.language) = (GameManager.language, "en");
        // On Windows LC_ALL doesn't decide the language, so there the chosen one is compared with
        // itself and the window alone is tested.
        Assert.Equal((window, OperatingSystem.IsWindows() ? chosen : language), (Assert.Single(windows.Children).Name, chosen));
    }

    [Fact]
    public void Nobody_begins_without_a_word_to_read_while_the_server_is_in_trouble()
    {
        host.Put("appVersionPL.json", """{"show_update":"0","version":1}""");
        host.Put("localizedText_en.json", """{"Accept":"Yes"}""");
        host.Failures["localizedText_en.json"] = 503;
        GameSettings.Current = GameSettings.Current with
        {
            ContentScheme = "http",
            ContentHost = new Uri(host.Address).Authority,
            ServerScheme = "ws",
            ServerHost = "localhost",
        };
        FirstScene.Build();
        Until(() => World.Find("vk") is not null);
        World.Find("vk")!.Get<Button>()!.Click();
        SceneObject errors = World.Find("ImportantNotifications")!;
        Until(() => errors.Get<ErrorNotification>() is not null);
        // These words must be there although the file of texts has just been refused with 503.
        Assert.Equal(Shared.Text("NoWorld"), errors.Get<ErrorNotification>()!.comment);
        // The failure has to be gone before TryAgain asks for the texts a second time.
        host.Failures.Clear();
        errors.Get<ErrorNotification>()!.TryAgain!();
        Until(() => LocalizationManager.instance.Contains("Accept"));
    }

    [Fact]
    public void A_list_that_is_nested_without_end_is_none()
    {
        // A reader that calls itself for each of the 20,000 levels could run out of stack, and
        // that ends the whole process instead of failing one test.
        cache.Write("Deep",
            Encoding.UTF8.GetBytes(string.Concat(Enumerable.Repeat("<a>", 20_000).Concat(Enumerable.Repeat("</a>", 20_000)))));
        Assert.Null(assets.getXML("Deep"));
    }

    [Theory]
    [InlineData(404, 1)]
    [InlineData(500, 4)]
    public void A_failed_download_keeps_the_copy_that_is_there(int code, int requests)
    {
        cache.Write("Shop", "{\"old\":1}"u8);
        host.Failures["Shop.json"] = code;
        double before = Frame.Time;
        Run(LoadShop());
        Assert.Equal(requests, host.Asked.Count);
        // A 404 is final after one request, so the bound is 0. A 500 is asked for four times with
        // at least two seconds before each new try: 2 * (4 - 1) = 6 seconds on the clock of the
        // frames.
        Assert.True(Frame.Time - before >= 2 * (requests - 1));
        Assert.Equal(1, assets.getJSON("Shop")!["old"].Int);
    }

    [Fact]
    public void A_sheet_that_only_some_servers_have_is_asked_for_once()
    {
        (GameManager.secureType, GameManager.domain, GameManager.path) = ("http", new Uri(host.Address).Authority, "");
        for (int opened = 0; opened < 2; opened++)
        {
            // The host has neither file and answers both with 404. Marked as one that can be done
            // without, the sheet must not be asked for again when the window opens a second time.
            assets.CanDoWithout("//Windows//PrizeShopWindowAtlas");
            Run(assets.LoadSheet("PrizeShopWindow", "//Windows//PrizeShopWindowAtlas"));
        }

        // Sorted, because the picture and its list may be asked for in either order.
        Assert.Equal(["PrizeShopWindowAtlas.crn", "PrizeShopWindowAtlas.xml"], host.Asked.Order());
    }

    [Fact]
    public void A_download_goes_on_after_a_passing_failure()
    {
        host.Put("Shop.json", "{}");
        host.Failures["Shop.json"] = 503;
        Routine load = Routines.Start(LoadShop(), null);
        // The second request proves that the load has tried again by itself before the failure is
        // lifted.
        Until(() => host.Asked.Count == 2);
        host.Failures.Clear();
        Until(() => load.IsDone);
        Assert.NotNull(assets.getJSON("Shop"));
    }

    [Fact]
    public void A_slow_download_goes_on_for_as_long_as_something_comes()
    {
        Main.loading = LoadingMainScript.Create(null).Get<LoadingMainScript>()!;
        // The width of this bar tells the test that a byte has arrived. Without that wait, time
        // could run on before the host's thread has sent it.
        RectTransform bar = Main.loading.Object.Tree().Single(part => part.Name == "maskedProgess").Rect!;
        host.Put("cacheControlCRN.json", """{"Shop.json":{}}""");
        host.Drip = new SemaphoreSlim(0);
        Routine load = Routines.Start(assets.loadWWWCacheControl(host.Address + "cacheControlCRN.json"), null);
        for (int i = 0; i < 4; i++)
        {
            Frame.StepMany(1);
            float before = bar.Width;
            host.Drip.Release();
            Until(() => bar.Width > before);
            // Four bytes with 15 seconds after each make a minute in all. A limit has to start
            // anew with what arrives, or the load would break off or ask again.
            for (double waited = 0; waited < 15; waited += 0.1)
            {
                Frame.Step(0.1);
            }
        }

        // The manifest has 16 bytes and 4 are out, so 100 releases are more than enough for the
        // rest.
        host.Drip.Release(100);
        Until(() => load.IsDone);
        Assert.Single(host.Asked);
    }

    [Fact]
    public void One_sheet_wanted_twice_is_fetched_once()
    {
        host.Put("Sheet.xml", "<a/>");
        // The closed gate keeps the first load under way while the second one starts.
        host.Open.Reset();
        Routine first = Routines.Start(assets.loadWWWXML("SheetXml", host.Address + "Sheet.xml"), null);
        // The second load gives another address, which the host doesn't have. The name SheetXml
        // decides that both are one, so Other.xml is never asked for.
        Routine second = Routines.Start(assets.loadWWWXML("SheetXml", host.Address + "Other.xml"), null);
        Until(() => !host.Asked.IsEmpty);
        host.Open.Set();
        Until(() => first.IsDone && second.IsDone);
        Assert.Equal(["Sheet.xml"], host.Asked);
        Assert.NotNull(assets.getXML("SheetXml"));
    }

    [Fact]
    public void A_stopped_download_writes_nothing_and_lets_everybody_go_on()
    {
        host.Put("Sheet.xml", "<a/>");
        host.Open.Reset();
        Routine load = Routines.Start(assets.loadWWWXML("SheetXml", host.Address + "Sheet.xml"), null);
        Until(() => !host.Asked.IsEmpty);
        assets.StopLoadingAllProcessess();
        Frame.StepMany(2);
        Assert.True(load.IsDone);
        host.Open.Set();
        // The answer comes after the stop. Twenty frames give a late body time to be written, if
        // anything still listened for it.
        Frame.StepMany(20);
        Assert.Null(assets.getXML("SheetXml"));
    }

    [Fact]
    public void A_damaged_file_is_fetched_again_though_size_and_date_are_right()
    {
        // The closing brace is missing: 6 bytes, just as the manifest says. Size and date
        // therefore match, and the second load can find out only from the content that it must ask
        // again.
        host.Put("Shop.json", "{\"a\":1");
        AssetsManager fresh = Restart("""{"Shop.json":{"size":6,"date":"May 1"}}""");
        Run(fresh.loadWWWJSON("Shop", host.Address + "Shop.json"));
        Assert.Null(fresh.getJSON("Shop"));
        host.Put("Shop.json", "{\"a\":1}");
        Run(fresh.loadWWWJSON("Shop", host.Address + "Shop.json"));
        Assert.NotNull(fresh.getJSON("Shop"));
    }

    [Fact]
    public void A_file_that_a_bad_disk_has_changed_is_fetched_again_before_anybody_reads_it()
    {
        string body = $$"""{"a":1,"text":"{{new string('x', 50)}}"}""";
        host.Put("Shop.json", body);
        string manifest = $$$"""{"Shop.json":{"size":{{{body.Length}}},"date":"May 1"}}""";
        Run(Restart(manifest).loadWWWJSON("Shop", host.Address + "Shop.json"));
        // Each row has a place to damage and the requests for Shop.json so far, the first load
        // included. Byte 5 is the 1, which becomes 2, and the third from the end is an x, which
        // becomes y. Both leave valid JSON of the same length, so neither size nor syntax gives
        // the damage away. With -1 the copy stays whole and the count stays at 3.
        foreach ((int at, int asked) in (ReadOnlySpan<(int, int)>)[(5, 2), (body.Length - 3, 3), (-1, 3)])
        {
            if (at >= 0)
            {
                byte[] damaged = cache.Read("Shop")!;
                damaged[at]++;
                cache.Write("Shop", damaged);
            }

            AssetsManager later = Restart(manifest);
            Run(later.loadWWWJSON("Shop", host.Address + "Shop.json"));
            Assert.Equal(asked, host.Asked.Count(static file => file == "Shop.json"));
            Assert.Equal(body, later.getText("Shop"));
        }
    }

    [Fact]
    public void Loads_run_side_by_side_and_the_list_is_given_back_empty()
    {
        List<IEnumerator> loads = [Waiting(1), Waiting(3), Waiting(2)];
        Routine all = Routines.Start(assets.parallelLoad(loads), null);
        Assert.Empty(loads);
        // The longest load waits three frames: after two the whole isn't done, after four it is.
        // They run together, since one after the other would take 1 + 3 + 2 frames.
        Frame.StepMany(2);
        Assert.False(all.IsDone);
        Frame.StepMany(2);
        Assert.True(all.IsDone);
        Assert.True(Routines.Start(assets.parallelLoad([]), null).IsDone);
    }

    [Fact]
    public void Whoever_leaves_halfway_takes_the_loads_along_but_not_a_download_that_others_wait_for()
    {
        host.Put("Music.wav", "notes");
        int before = Routines.Count;
        // The routine that is about to stop is the one that began the download; the other one just
        // joins it.
        Routine left = Routines.Start(assets.parallelLoad([Waiting(1000), assets.loadWWWAudio("Music", host.Address + "Music.wav")]), null);
        Routine other = Routines.Start(assets.loadWWWAudio("Music", host.Address + "Music.wav"), null);
        left.Stop();
        Until(() => other.IsDone);
        Frame.StepMany(1);
        // Back at the old count, so the load of 1000 frames has ended with its owner although the
        // download went on to its end.
        Assert.Equal(before, Routines.Count);
        Assert.Equal("notes", assets.getText("Music"));
    }

    /// <summary>
    /// A load that takes the given number of frames and fetches nothing. With 0 it ends at its
    /// first step.
    /// </summary>
    private static IEnumerator Waiting(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            yield return null;
        }
    }

    private IEnumerator LoadShop() => assets.loadWWWJSON("Shop", host.Address + "Shop.json");

    /// <summary>
    /// Plays a later start: a new manager on the same cache folder, with the given manifest. The
    /// manifest itself must cost exactly one request each time, so callers that count requests have
    /// to start counting after this call.
    /// </summary>
    private AssetsManager Restart(string manifest)
    {
        AssetsManager next = new SceneObject("Game").Add<AssetsManager>();
        host.Put("cacheControlCRN.json", manifest);
        int asked = host.Asked.Count;
        Run(next.loadWWWCacheControl(host.Address + "cacheControlCRN.json"));
        Assert.Equal(asked + 1, host.Asked.Count);
        return next;
    }
}
