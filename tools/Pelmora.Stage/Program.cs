/*
 * Reads the command line and starts one of three kinds of work: figures drawn on a bare stage, a
 * show of windows and places, or a monkey that plays at random. The switch pairs a figure command
 * with its drawing method and a test for its names; whatever it doesn't match goes on to the
 * option readers. The exit code is 0 for success, 1 when a show or the monkey returns a list that
 * isn't empty, and 2 for a command line that is refused.
 */
using Pelmora.Artwork.Goods;
using Pelmora.Stage;

// Puts windows, places, people and pets on a stage, and takes pictures.
const string Usage = """
    <folder> windows [<class>]... [options]      windows, opened as the tables in Samples/ tell
    <folder> places [<class>]... [options]       places, as a player sees them on coming in
        --lang en|ru        one language instead of both
        --size 960x640      the size of the screen; else 1280x800
        --date 2022-12-24   the day in the world; else today
        --grid              draws the grid over the places
        --plain             as with a server that has only what every server has, as EveryServer.txt lists it
        --stay              leaves the last one open for the mouse
    <folder> monkey [options]                    plays at random and fails on errors, locked screens, and what the world knows otherwise
        --minutes 20        for how long; else 5
        --seed 7            for the same dice; else any
        --date 2022-12-24   the day in the world; else today
        --after EditMode    only the whims that have one of these steps, parted by commas
        --player vk|ok|gp   whose account, gp being an administrator; a second monkey in the same folder joins the first one's world
    <folder> pages [line|signs|window|dyes]...   people and pets as the game shows them
    <folder> strips [<movement>|pets]...         eight frames of each movement
    <folder> clothes [<category>|pets]...        what the shops have, worn
    <folder> goods [<collection>]...             the clothes of seasons, prizes, hobbies and costumes, worn
    <folder> looks "<category> <item>, ..."...   people dressed by name
    """;

(Action<string, string[]> Show, Func<string, bool> Knows)? figures = args switch
{
    [_, "pages", ..] => (Pages.Show, Pages.Names.Contains),
    [_, "strips", ..] => (Strips.Film, Strips.Names.Contains),
    [_, "clothes", ..] => (Fittings.Show, Fittings.Names.Contains),
    [_, "goods", ..] => (Fittings.ShowGoods, Collections.Names.Contains),
    [_, "looks", _, ..] => (Fittings.ShowLooks, Fittings.IsLook),
    _ => null,
};
if (figures is var (show, knows))
{
    // The names start at index 2, after the folder and the command. They are checked before the
    // stage starts; with no names Find returns null, and the drawing gets an empty list.
    if (Array.Find(args[2..], name => !knows(name)) is { } unknown)
    {
        return Refuse($"{unknown} is none of the {args[1]}");
    }

    await BareStage.Run(args[0], () => show(args[0], args[2..]));
    return 0;
}

// Only the reading of options stands inside the try. The run starts after it, so an
// ArgumentException thrown while playing isn't reported as a wrong command line.
Func<IReadOnlyList<string>> run;
try
{
    if (args.ElementAtOrDefault(1) == "monkey")
    {
        MonkeyOptions options = MonkeyOptions.Read(args);
        run = () => Monkey.Run(options, Console.Out);
    }
    else
    {
        ShowOptions options = ShowOptions.Read(args);
        run = () => Show.Run(options, Console.Out);
    }
}
catch (ArgumentException wrong)
{
    return Refuse(wrong.Message);
}

return run().Count == 0 ? 0 : 1;

static int Refuse(string why)
{
    Console.Error.WriteLine(why);
    Console.Error.WriteLine(Usage);
    return 2;
}
