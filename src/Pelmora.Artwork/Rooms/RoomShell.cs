namespace Pelmora.Artwork.Rooms;

/// <summary>A room before anything is laid or hung: bare walls with a cap, a bare floor and its thin front edge.</summary>
internal static class RoomShell
{
    private const double High = Wallpapers.High;
    private const double Thick = 0.9;

    public static void Draw(Easel g)
    {
        Tint wall = "F6E6C8";
        Tint cap = "FFF8E8";
        Tint line = "8A5A34";
        Spot left = Iso.At(2, 73);
        Spot front = Iso.At(72, 73);
        Spot right = Iso.At(72, 3);
        var down = new Spot(0, 6);
        g.Draw(Shape.Polygon(left, front, front + down, left + down), "D8B88A", line, 2);
        g.Draw(Shape.Polygon(front, right, right + down, front + down), "BE9866", line, 2);
        g.Fill(Iso.Top(0, Shape.Box(2, 3, 70, 70)), "E7CFA6");
        g.Fill(Shape.Polygon(Iso.At(2, 3), left, Iso.At(2, 73, High), Iso.At(2, 3, High)), wall);
        g.Fill(Shape.Polygon(Iso.At(2, 3), right, Iso.At(72, 3, High), Iso.At(2, 3, High)), wall.Shade(0.12));
        g.Draw(Shape.Polygon(Iso.At(2 - Thick, 73), left, Iso.At(2, 73, High), Iso.At(2 - Thick, 73, High)), wall.Top, line, 2.4);
        g.Draw(Shape.Polygon(Iso.At(72, 3 - Thick), right, Iso.At(72, 3, High), Iso.At(72, 3 - Thick, High)), wall.Right, line, 2.4);
        g.Draw(
            Shape.Polygon(
                Iso.At(2, 3, High), Iso.At(2, 73, High), Iso.At(2 - Thick, 73, High), Iso.At(2 - Thick, 3 - Thick, High), Iso.At(72, 3 - Thick, High),
                Iso.At(72, 3, High)),
            cap, line, 2.6);
    }
}
