/*
 * Picks a command by the shape of the arguments and runs it. The switch only prepares an action,
 * so nothing is drawn or written before the arguments are understood. The exit code tells the
 * outcome: 0 for done, 1 for a command that failed with a message, 2 for arguments that fit no
 * command.
 */
using Pelmora.Artwork;
using Pelmora.Artwork.People;
using Pelmora.Draw;

// Looks at what the artists draw, and writes the pictures and skeletons that the client brings along.
Action? work = args switch
{
    ["contact", var file, _, ..] => () => ContactSheet.Write(file, args[2..]),
    ["icons", var file, .. var parts] => () => IconSheet.Write(file, parts),
    ["file", var file, var address] => () =>
        File.WriteAllBytes(file, Studio.Make(address) ?? throw new ArgumentException($"nobody draws {address}")),
    ["built-in", var folder] => () => BuiltIn.Write(folder),
    ["skeletons", var folder] => () => Skeletons.Write(folder),
    ["home", var file, var number] => () => HomePicture.Write(file, number),
    ["place", var file, var place] => () => PlacePicture.Write(file, place),
    ["time"] => Timings.Run,
    _ => null,
};
// The pattern for contact asks for at least one address, so a file name alone ends here too.
if (work is null)
{
    Console.Error.WriteLine("""
        contact <file.png> <address>...   a grid of the sprites of these sheets or folders: Furniture/Chair/Chair8, Furniture/Chair, built-in
        icons <file.png> [<part>...]      all icons, or those whose names hold one of the parts
        file <file> <address>             any picture or sound of the content pack
        built-in <folder>                 the pictures that the client brings along
        skeletons <folder>                the skeletons that the client brings along
        home <file.png> <number>          a furnished home
        place <file.png> <place>          the whole background of a public place
        time                              draws every known file and tells what took longest
        """);
    return 2;
}

// The commands throw ArgumentException for names that do not exist, and the user sees just the
// message; exceptions of other kinds pass through.
try
{
    work();
    return 0;
}
catch (Exception wrong) when (wrong is ArgumentException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(wrong.Message);
    return 1;
}
