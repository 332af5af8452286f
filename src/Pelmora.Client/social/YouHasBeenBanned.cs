namespace Pelmora.Client;

/// <summary>Tells a banned player why and for how long. There is no way past it.</summary>
public sealed class YouHasBeenBanned : Component
{
    /// <summary>Its names are the reasons' codes.</summary>
    public Json reason = new();
    public string comment = "";

    /// <summary>The ban's end in server seconds.</summary>
    public int time;
}
