/*
 * Takes frame animations in through add. The purge overloads select by target, by id or by the
 * entry itself, while purgeAll needs no selector.
 */
namespace Pelmora.Client;

/// <summary>Plays all frame animations of the game.</summary>
public sealed class Juggler : LastingComponent<Juggler>
{
    public void add(JugglerData? data)
    {
    }

    public void purge(SpriteRenderer? spriteRenderer)
    {
    }

    public void purge(Image? image)
    {
    }

    public void purge(PuppetSlot? slot)
    {
    }

    public void purge(string id)
    {
    }

    public void purge(JugglerData? data)
    {
    }

    public void purgeAll()
    {
    }
}
