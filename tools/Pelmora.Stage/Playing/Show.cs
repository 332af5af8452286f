/*
 * Checks the wanted names against the known samples before any game is started, then signs in once
 * and uses that one game for all languages and samples. Each sample goes through a reset, its
 * opening with picture and inspection, and, unless the stage is to stay, a closing. Attempt runs
 * each of these steps and turns what it throws into a fault, and Report adds faults to the one
 * list that Run returns. A reset has to succeed before its sample is opened.
 */
namespace Pelmora.Stage;

/// <summary>One run of the stage: opens each sample in each language, takes its picture, and tells what is wrong with it.</summary>
public static class Show
{
    /// <summary>The faults, each with the name of its picture. They also go to the output as they are found.</summary>
    public static IReadOnlyList<string> Run(ShowOptions options, TextWriter output)
    {
        var faults = new List<string>();
        Sample[] known = Samples.Of(options.Places);
        Report("stage",
            options.Names.Where(name => !known.Any(sample => sample.IsCalled(name))).Select(name => $"no sample is called {name}"));
        if (faults.Count > 0)
        {
            output.WriteLine("There are: " + string.Join(' ', known.Select(sample => sample.Name)));
            return faults;
        }

        // Names keep the order in which they were asked for. "Buying" also matches "Buying.pet",
        // so asking for both would show that view twice without Distinct.
        Sample[] wanted =
            options.Names.Count == 0 ? known : [.. options.Names.SelectMany(name => known.Where(sample => sample.IsCalled(name))).Distinct()];
        Directory.CreateDirectory(options.Folder);
        var seen = new HashSet<Type>();
        using var inspector = new Inspector(output);
        using var stage = new StagedGame(options);
        if (!Attempt("start", stage.SignIn))
        {
            return faults;
        }

        foreach (string language in options.Languages)
        {
            foreach (Sample sample in wanted)
            {
                string picture = $"{sample.Name}-{language}";
                // Only a reset that throws skips the sample; faults that were merely logged don't.
                if (Attempt("before " + picture, () => stage.Reset(language, atHome: !options.Places)))
                {
                    Attempt(picture, () => Take(sample, picture));
                    if (!options.Stay)
                    {
                        Attempt("closing " + picture, StagedGame.CloseWindows);
                    }
                }
            }

            // Kinds can be missed only where all samples were wanted. Clearing the set afterwards
            // makes each language account for all kinds by itself.
            if (options.Names.Count == 0)
            {
                Report(language, Kinds(options.Places).Except(seen).Select(kind => $"no sample shows {kind.Name}"));
            }

            seen.Clear();
        }

        if (options.Stay)
        {
            output.WriteLine("The stage stays open.");
            Attempt("staying", stage.Stay);
        }

        return faults;

        void Take(Sample sample, string picture)
        {
            // Texts that were there already aren't inspected again. Empty labels are left out of
            // the set, so one that the sample fills counts as new.
            HashSet<Component> before = [.. StagedGame.Shown<Component>().Where(part => part is not Label { Text: "" })];
            Chance.Seed(1);
            string file = Path.Combine(options.Folder, picture + ".png");
            try
            {
                sample.Open(stage);
                GameManager.instance.isoEngine?.ShowGrid(options.Grid);
                stage.Settle();
            }
            finally
            {
                // Being in the finally block, this also pictures a sample whose opening throws, as
                // far as it got. The lines below are then skipped, so its kinds don't count as
                // seen.
                if (options.Pictures)
                {
                    File.WriteAllBytes(file, StagedGame.Picture());
                    output.WriteLine(file);
                }
            }

            seen.UnionWith(StagedGame.Shown<Component>().Select(part => part.GetType()));
            Report(picture, Inspector.FaultsOnScreen(Inspector.Texts().Where(text => !before.Contains(text))));
            options.OnShown?.Invoke(sample.Name, before);
        }

        // One sample that breaks down must not keep the others from being seen.
        bool Attempt(string name, Action step)
        {
            string[] failure = [];
            try
            {
                step();
            }
            catch (Exception error)
            {
                // A StageException explains itself; anything else needs its type and stack trace.
                failure = [error is StageException ? error.Message : error.ToString()];
            }

            Report(name, [.. failure, .. inspector.TakeLoggedFaults()]);
            return failure.Length == 0;
        }

        void Report(string name, IEnumerable<string> found)
        {
            // Repeats are dropped within one call only: the same fault under another picture is
            // listed again.
            foreach (string fault in found.Distinct())
            {
                faults.Add($"{name}: {fault}");
                output.WriteLine("FAULT " + faults[^1]);
            }
        }
    }

    /// <summary>All places or all windows that the game has, also those that are in none of its tables.</summary>
    private static IEnumerable<Type> Kinds(bool places) =>
        typeof(GameWindow).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(places ? typeof(SceneScript) : typeof(GameWindow)));
}
