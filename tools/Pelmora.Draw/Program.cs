using Pelmora.Artwork;
using Pelmora.Artwork.People;
using Pelmora.Draw;

// Looks at what the artists draw, and writes the pictures and skeletons that the client brings along.
switch (args)
{
    case ["contact", var file, .. var addresses] when addresses.Length > 0:
        ContactSheet.Write(file, addresses);
        return 0;
    case ["home", var file, var number]:
        HomePicture.Write(file, int.Parse(number, System.Globalization.CultureInfo.InvariantCulture));
        return 0;
    case ["place", var file, var place]:
        PlacePicture.Write(file, place);
        return 0;
    case ["time"]:
        Timings.Run();
        return 0;
    case ["icons", var file, .. var names]:
        IconSheet.Write(file, names);
        return 0;
    case ["file", var file, var address] when Studio.Make(address) is { } content:
        File.WriteAllBytes(file, content);
        return 0;
    case ["built-in", var folder]:
        BuiltIn.Write(folder);
        return 0;
    case ["skeletons", var folder]:
        Skeletons.Write(folder);
        return 0;
    default:
        Console.Error.WriteLine("""
            contact <file.png> <address>...   a grid of the sprites of these sheets ("GUIElements/*": a folder; "built-in")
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
