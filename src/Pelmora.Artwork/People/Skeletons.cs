using Pelmora.Artwork.People.Moves;

namespace Pelmora.Artwork.People;

/// <summary>
/// The skeletons of people and pets. The game has them built in, so they are drawn into its resources:
/// <c>dotnet run --project tools/Pelmora.Draw -- skeletons src/Pelmora.Client/Resources/Skeletons</c>.
/// </summary>
public static class Skeletons
{
    public static string Avatar => SkeletonText.Write(Body.Person, PersonMoves.All);

    public static string Pet => SkeletonText.Write(Body.Pet, PetMoves.All);

    public static void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "avatar.json"), Avatar);
        File.WriteAllText(Path.Combine(folder, "pet.json"), Pet);
    }
}
