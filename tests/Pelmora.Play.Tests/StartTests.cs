/*
 * Starts the program as a player or a server would, mostly as a process of its own, and checks how
 * it begins, refuses and ends. Refusal runs it until it gives up and returns its complaint;
 * EndsWhenTold sends a running one the signal to end; CopyProgram makes a copy that can be damaged
 * or given settings. The test of a first and a second sign-in drives the game through Game
 * instead. Whatever a test writes lies in its one temporary folder.
 */
using System.Diagnostics;
using System.Net;
using Pelmora.Client;
using Xunit;

namespace Pelmora.Play.Tests;

public sealed class StartTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each case, so no case finds the data of another. What a test
    /// starts must have ended before Dispose deletes the folder.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("pelmora-play-").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    /// <summary>What lies in the way of the older part, such as a program that reads it, ends neither the log nor the game.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Of_a_long_run_only_the_last_part_is_told(bool isBlocked)
    {
        const int Last = 8000;
        if (isBlocked)
        {
            // A folder of this name stands where the older part of the log would go, so that the
            // part can't be put there.
            Directory.CreateDirectory(Path.Combine(folder, "pelmora.log.old"));
        }

        using (var log = new LogFile(folder, ""))
        {
            // That makes 8001 lines of a little over 1000 characters, about 8 MB, well above the
            // limit checked below.
            Enumerable.Range(0, Last + 1).ToList().ForEach(line => log.Write($"{line} {new string('-', 1000)}"));
        }

        string[] files = Directory.GetFiles(folder);
        // Both parts together must stay under 5 MiB. At least 2 MiB must be left as well, unless
        // the older part was blocked: then much may be lost.
        Assert.InRange(files.Sum(file => new FileInfo(file).Length), isBlocked ? 0 : 2 << 20, 5 << 20);
        // The newest line has to be in the current file in both cases. The space before the number
        // keeps a longer number with the same ending from matching.
        Assert.Contains($" {Last} -", File.ReadLines(Path.Combine(folder, "pelmora.log")).Last());
    }

    /// <summary>
    /// Either no display is named at all, or one is named that doesn't answer.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(":4093")]
    public void Without_a_screen_that_answers_the_program_says_so_and_ends(string? display)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "other systems always have a screen");
        EndsWithoutWindow("DISPLAY", display);
    }

    [Fact]
    public void On_a_graphics_card_that_is_too_old_the_program_says_so_and_ends()
    {
        // Without a screen the program would give the same message for another reason, and the
        // test would prove nothing.
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        // Mesa's drivers then claim to offer no more than OpenGL 2.1.
        EndsWithoutWindow("MESA_GL_VERSION_OVERRIDE", "2.1");
    }

    [Theory]
    [InlineData("libraylib.so", "raylib")]
    [InlineData("libSkiaSharp.so", "Skia")]
    public void Without_a_library_the_program_names_it_and_ends(string file, string name)
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        string said = Refusal(1, program: CopyProgram(file));
        Assert.Contains(name, said);
        // Lines of a .NET stack trace begin like this; the player should get a message instead.
        Assert.DoesNotContain("   at ", said);
    }

    [Fact]
    public void The_settings_beside_the_program_count_wherever_it_is_started()
    {
        string program = CopyProgram();
        // Unusable on purpose: only a program that has read the file can complain of it. Refusal
        // starts it in the folder above, so looking in the working directory wouldn't find it.
        File.WriteAllText(Path.Combine(Path.GetDirectoryName(program)!, "pelmora.local.json"), "no settings");
        Assert.Contains("can't be used", Refusal(2, program: program));
    }

    [Fact]
    public void A_folder_for_other_machines_brings_its_letters_and_the_notices_of_its_libraries()
    {
        Assert.SkipUnless(Directory.Exists("/usr/share/doc/fonts-manrope"), "the letters come from Debian's packages");
        string project = Path.Combine(ProjectFolder.Root, "src", "Pelmora");
        // The base directory ends in the configuration and the framework, so its parent is called
        // Debug or Release. With --no-build, publishing must name the one that has been built.
        string configuration = new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name;
        using Process publishing = Process.Start(
            "dotnet", ["publish", project, "-c", configuration, "--no-build", "-o", folder, "-v", "quiet", "--nologo", "-nodeReuse:false"]);
        publishing.WaitForExit();
        Assert.Equal(0, publishing.ExitCode);
        Assert.Equal(["DejaVuSans-Bold.ttf", "Manrope-ExtraBold.ttf", "NotoMono-Regular.ttf"],
            Directory.GetFiles(Path.Combine(folder, "Fonts")).Select(Path.GetFileName).Order());
        Json libraries = Json.Parse(File.ReadAllText(Path.Combine(folder, "Pelmora.deps.json")))["libraries"];
        // Keys look like Name/1.2.3, of which the part before the slash is the name of the folder
        // with notices. Entries of other types, such as the project itself, are left out.
        string[] packages = [.. libraries.Names.Where(name => libraries[name]["type"].Text == "package").Select(name => name.Split('/')[0])];
        Assert.NotEmpty(packages);
        Assert.All(packages.Append("Manrope-ExtraBold"), name => Assert.NotEmpty(Directory.GetFiles(Path.Combine(folder, "Notices", name))));
    }

    /// <summary>Between these moments the window opens, which has to hear of it.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(300)]
    [InlineData(450)]
    public async Task A_program_that_is_told_to_end_while_it_starts_ends(int milliseconds)
    {
        Assert.SkipUnless(Game.HasScreen && OperatingSystem.IsLinux(), "there is no screen, or no such signal");
        using Process game = Process.Start("dotnet", [typeof(WorldHost).Assembly.Location, "--data", folder]);
        await Task.Delay(milliseconds, TestContext.Current.CancellationToken);
        EndsWhenTold(game);
    }

    [Fact]
    public void A_world_without_a_window_can_be_told_to_end_as_soon_as_it_runs()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "there is no such signal");
        var start = new ProcessStartInfo("dotnet", [typeof(WorldHost).Assembly.Location, "--data", folder, "--world-only"])
        {
            RedirectStandardOutput = true,
        };
        using Process world = Process.Start(start)!;
        // Waits until the world prints its first line. If it ends before that, the line is null
        // and the test fails.
        Assert.StartsWith("The world runs", world.StandardOutput.ReadLine(), StringComparison.Ordinal);
        EndsWhenTold(world);
    }

    [Fact]
    public void A_player_signs_in_accepts_the_terms_and_is_at_home()
    {
        Assert.SkipUnless(Game.HasScreen, "there is no screen");
        // The first game must be disposed of before the second one starts on the same folder,
        // which is to remember the player.
        using (var game = new Game(folder, cold: true))
        {
            game.Until("vk");
            Assert.Null(Engine.World.Find("Tick.png"));
            game.Pass(0.3);
            game.Keep("1-sign-in");
            game.Tap("vk");
            game.Until(() => GameManager.IsThere && GameManager.initializationData.Count > 0, "told who the player is");
            game.Keep("2-start");
            game.Until("Accept");
            game.Keep("3-terms");
            game.AcceptTerms();
            game.Keep("4-travel");
            game.Arrive<Home>();
            game.Until(() => Game.IsSpokenTo, "greeted");
            game.Keep("5-home");
            game.HearOut();

            // Lumko greets the player at every homecoming until the quest book has been opened.
            game.Tap("Quests");
            // Waits for the data to show it, since the second start below relies on it to be
            // without a greeting.
            game.Until(() => GameManager.initializationData["questVariables"].Has("openQuestsAction"),
                "known to have opened the quest book");
        }

        Dictionary<string, DateTime> before = Cached();
        using (var game = new Game(folder, cold: true))
        {
            game.Until("vk");
            Assert.Equal("vk", Engine.World.Find("Tick.png")?.Parent?.Name);
            game.Tap("vk");
            game.Arrive<Home>();
            Assert.Null(Engine.World.Find("Accept"));
            // Leaves a greeting time to appear before its absence is checked.
            game.Pass(1);
            Assert.False(Game.IsSpokenTo);
        }

        // A later visit may look at something new; but nothing comes twice.
        IEnumerable<string> again = Cached()
            .Where(file => before.TryGetValue(file.Key, out DateTime written) && written != file.Value).Select(file => file.Key);
        Assert.Equal("", string.Join(' ', again));
    }

    /// <summary>As when its terminal has been closed: nothing takes what it prints.</summary>
    [Fact]
    public async Task A_world_whose_log_nobody_takes_still_answers_whom_it_refuses()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "there is no such file");
        string program = typeof(WorldHost).Assembly.Location;
        using Process world = Process.Start("sh", ["-c", $"exec dotnet '{program}' --data '{folder}' --world-only >/dev/full 2>&1"]);
        string note = Path.Combine(folder, "world", "running.json");
        Json? address = null;
        // The address can't be read from the output, so it is taken from the note that the world
        // leaves. The note may be missing or half written at first, so it is tried again until it
        // parses, the world ends or time runs out.
        for (var waited = Stopwatch.StartNew(); waited.Elapsed < Game.Timeout && !world.HasExited && address is null; Thread.Sleep(50))
        {
            address = File.Exists(note) && Json.TryParse(await File.ReadAllTextAsync(note), out Json? written) ? written : null;
        }

        using var web = new HttpClient();
        using HttpResponseMessage refusal = await web.PostAsync(
            $"http://{address!.TextOf("contentHost")}/ssd/GP/Pelmora/payment.php", new StringContent("unsigned"));
        Assert.Equal(HttpStatusCode.Forbidden, refusal.StatusCode);
        EndsWhenTold(world);
    }

    private static void EndsWhenTold(Process game)
    {
        using Process signal = Process.Start("sh", ["-c", $"kill {game.Id}"]);
        // Asked before Kill, after which the process would be gone in any case. Kill only makes
        // sure that none outlives a failed test.
        bool hasEnded = game.WaitForExit(Game.Timeout);
        game.Kill();
        Assert.True(hasEnded);
    }

    private void EndsWithoutWindow(string variable, string? value) =>
        Assert.Contains("No window could be opened", Refusal(1, variable, value));

    /// <summary>What the program says when it ends at once, with this exit code.</summary>
    private string Refusal(int code, string? variable = null, string? value = null, string? program = null)
    {
        var start = new ProcessStartInfo("dotnet", [program ?? typeof(WorldHost).Assembly.Location, "--data", folder])
        {
            RedirectStandardError = true, WorkingDirectory = folder,
        };
        if (variable is not null)
        {
            start.Environment[variable] = value;
        }

        using Process game = Process.Start(start)!;
        // A program that doesn't end would keep ReadToEnd waiting for good. The timer kills it,
        // and the exit code then gives it away.
        using var limit = new Timer(_ => game.Kill(), null, Game.Timeout, Timeout.InfiniteTimeSpan);
        // Read before waiting for the end: a program with more to say than the pipe holds would
        // otherwise wait for its reader, and the test for the program.
        string said = game.StandardError.ReadToEnd();
        game.WaitForExit();
        Assert.Equal(code, game.ExitCode);
        return said;
    }

    /// <summary>The program in a folder of its own, without one of its files.</summary>
    private string CopyProgram(string? without = null)
    {
        string program = typeof(WorldHost).Assembly.Location;
        string built = Path.GetDirectoryName(program)!;
        string copy = Path.Combine(folder, "program");
        // With null no file is left out. Subfolders are searched as well, so a library is missing
        // wherever it lies.
        foreach (string part in Directory.GetFiles(built, "*", SearchOption.AllDirectories)
            .Where(part => Path.GetFileName(part) != without))
        {
            string place = Path.Combine(copy, Path.GetRelativePath(built, part));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            // Doesn't overwrite, so a test can make only one copy in its folder.
            File.Copy(part, place);
        }

        return Path.Combine(copy, Path.GetFileName(program));
    }

    /// <summary>When each cached file was written. The version file isn't in the manifest and comes anew each time.</summary>
    private Dictionary<string, DateTime> Cached() => new DirectoryInfo(Path.Combine(folder, "client", "cache")).GetFiles()
        .Where(file => !file.Name.Contains("version", StringComparison.Ordinal))
        .ToDictionary(file => file.Name, file => file.LastWriteTimeUtc);
}
