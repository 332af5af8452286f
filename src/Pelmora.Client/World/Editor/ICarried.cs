namespace Pelmora.Client;

/// <summary>What the owner can have in the hand while the room is being arranged: a piece of furniture, a wallpaper or a floor.</summary>
internal interface ICarried
{
    /// <summary>Has it come into the hand?</summary>
    bool IsReady { get; }

    /// <summary>Fetches it by its name. Without its files the hand stays empty.</summary>
    IEnumerator Load(string isoName);

    /// <summary>Lets go of it. Does it stand in the room again?</summary>
    bool PutBack();
}
