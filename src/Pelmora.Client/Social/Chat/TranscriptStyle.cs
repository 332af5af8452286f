namespace Pelmora.Client;

/// <summary>The numbers in which the logs of the two chats differ.</summary>
/// <param name="MenuHeight">The room that the nickname menu needs.</param>
internal sealed record TranscriptStyle(float FontSize, float StickerScale, float MenuHeight)
{
    public Lettering Letters(Color color) => new(FontSize, color) { Font = Lettering.Mono, Align = Alignment.UpperLeft };

    /// <summary>The letters of the input line.</summary>
    public Lettering Typed() => Letters(ChatLine.DefaultColor) with { Align = Alignment.MiddleLeft };
}
