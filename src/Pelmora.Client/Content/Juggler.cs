namespace Pelmora.Client;

/// <summary>
/// Sprite animation: changes the frames of all moving pictures, on the fixed ticks. Interface pictures take the size of each frame's
/// sprite in pixels.
/// </summary>
public sealed class Juggler : LastingComponent<Juggler>
{
    private readonly List<JugglerData> dataArray = [];
    private int idCounter;

    /// <summary>An entry replaces the one that has its id; one without an id gets a number.</summary>
    public void add(JugglerData? data)
    {
        if (data is null)
        {
            return;
        }

        if (data.id.Length == 0)
        {
            data.id = $"{++idCounter}";
        }
        else
        {
            purge(data.id);
        }

        dataArray.Add(data);
    }

    public void purge(SpriteRenderer? spriteRenderer)
    {
        if (spriteRenderer is not null)
        {
            Remove(data => data.spriteRenderer == spriteRenderer);
        }
    }

    public void purge(PuppetSlot? slot)
    {
        if (slot is not null)
        {
            Remove(data => data.slot == slot);
        }
    }

    public void purge(string id) => Remove(data => data.id == id);

    protected override void FixedUpdate()
    {
        for (int i = 0; i < dataArray.Count; i++)
        {
            JugglerData data = dataArray[i];
            if (!data.IsHidden && !data.Advance(Frame.Delta))
            {
                // One entry goes a tick; those behind it wait for the next.
                dataArray.RemoveAt(i);
                data.Ended?.Invoke();
                return;
            }
        }
    }

    private void Remove(Predicate<JugglerData> match)
    {
        int at = dataArray.FindIndex(match);
        if (at >= 0)
        {
            dataArray.RemoveAt(at);
        }
    }
}
