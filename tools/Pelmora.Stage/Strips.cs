using System.Numerics;
using Pelmora.Artwork.People.Clothes;
using Pelmora.Artwork.People.Moves;

namespace Pelmora.Stage;

/// <summary>A strip of frames of each movement, with its face and its things.</summary>
internal static class Strips
{
    private const int Frames = 8;
    private const int Rows = 5;

    /// <summary>What the game puts into people's hands for a movement.</summary>
    private static readonly (string Movement, string Category, string Item)[] held =
    [
        ("eat", "Ramen", "Ramen1"), ("eat", "Fork", "Fork1"), ("drums", "DrumSticks", "DrumSticks1"), ("fishing", "InHandGames", "Rod"),
        ("dumbbells", "Dumbbells", "Dumbbells1"), ("guitar", "Guitar", "Guitar1"), ("tray", "InHandJob", "Tray"),
        ("swimming", "SwimmingCircle", "GenM_GenF_SwimmingCircleLay1"), ("skates", "Skates", "GenM_GenF_Skates1"),
    ];

    /// <summary>What takes two is shown with the other one, who stands as many cells away as in the game.</summary>
    private static readonly (string Movement, string? Answer, int Cells)[] partners =
        [("handshakeOne", "handshakeTwo", 5), ("hug", "hug", 7), ("push", "pushed", 7), ("kiss", "kissed", 7)];

    public static IEnumerable<string> Names => [.. PersonMoves.All.Select(move => move.Name), "pets"];

    /// <param name="names">None: all.</param>
    public static void Film(string folder, string[] names)
    {
        int page = 0;
        int number = 0;
        foreach (Move[] moves in PersonMoves.All.Where(move => names.Length == 0 || names.Contains(move.Name)).Chunk(Rows))
        {
            using var sheet = new Sheet(Frames, moves.Length, 220, 220);
            foreach (Move move in moves)
            {
                Take(sheet, Performer(move.Name, 60 + number++).Object, move, new Vector2(-2.2f, -0.7f), 5.6f);
            }

            sheet.Save(Path.Combine(folder, $"strips{++page}.png"));
        }

        if (names.Length == 0 || names.Contains("pets"))
        {
            FilmPets(folder);
        }
    }

    private static void FilmPets(string folder)
    {
        using var sheet = new Sheet(Frames, PetMoves.All.Count, 220, 180);
        foreach ((int number, Move move) in PetMoves.All.Index())
        {
            AnthroPet pet = Cast.Pet(null, 0, 0, Vector2.One);
            Clock.Await(Cast.Dress(pet, Cast.PetOutfit(number + 1)));
            pet.play(move.Name, true);
            Take(sheet, pet.Object, move, new Vector2(-2.2f, -0.5f), 4.4f);
        }

        sheet.Save(Path.Combine(folder, "strips-pets.png"));
    }

    /// <summary>Somebody at the very beginning of a movement, with all that belongs to it and something to carry about.</summary>
    private static Player Performer(string movement, int number)
    {
        Player player = Cast.Person(null, 0, 0, Vector2.One);
        (string, string)[] props =
            [("InHand", $"GenM_GenF_InHand{1 + (number % Racks.Shapes("InHand"))}"),
                .. held.Where(h => movement.StartsWith(h.Movement, StringComparison.Ordinal)).Select(h => (h.Category, h.Item))];
        Clock.Await(Cast.Dress(player, Cast.Outfit(number, props)));
        Clock.Pass(0.3);
        if (Array.Find(partners, partner => partner.Movement == movement) is { Answer: not null } other)
        {
            Player partner = Cast.Person(player.Object, other.Cells * 0.31f, 0.155f, new Vector2(-1, 1));
            Clock.Await(Cast.Dress(partner, Cast.Outfit(number + 1)));
            Begin(partner, other.Answer);
        }

        Begin(player, movement);
        return player;
    }

    private static void Begin(Player player, string movement)
    {
        player.play(movement, true);

        // An empty wear catches up on whatever is on its way.
        Clock.Await(player.StartRoutine(player.Wear([], false, false)));
    }

    private static void Take(Sheet sheet, SceneObject figure, Move move, Vector2 from, float wide)
    {
        for (int frame = 0; frame < Frames; frame++)
        {
            Clock.Pass(move.Length / (Frames + 0.3));
            sheet.Add(figure, from, wide, frame == 0 ? move.Name : "");
        }

        figure.Destroy();
    }
}
