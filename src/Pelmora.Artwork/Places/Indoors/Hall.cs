namespace Pelmora.Artwork.Places.Indoors;

/// <summary>A room seen from above its two open sides: the far walls stand along X0 and Y0.</summary>
internal sealed record Hall(double X0, double Y0, double X1, double Y1, double High = 420)
{
    private const double Thick = 1.2;

    public Facade Left => Facade.AlongY(X0);

    public Facade Right => Facade.AlongX(Y0);

    public Plot Floor => Plot.Of((X0, Y0, X1, Y1));

    /// <summary>The edge of the floor along the open sides.</summary>
    public void Plinth(Easel g, Tint stone, double deep = 22)
    {
        g.Stroke(Iso.Top(-deep - 4, Shape.Line(X0, Y1, X1, Y1, X1, Y0)), "3A3050", 26, 0.14);
        g.Inked(Facade.AlongX(Y1).Panel(X0 - Thick, -deep, X1, 0), stone, 2.4);
        g.Inked(Facade.AlongY(X1).Panel(Y0 - Thick, -deep, Y1, 0), stone.Right, 2.4);
        g.Stroke(Iso.Top(0, Shape.Line(X0, Y1, X1, Y1, X1, Y0)), stone.Glint, 5);
    }

    /// <summary>Both walls with their cap, and their shade on the floor.</summary>
    /// <param name="cover">Paints one wall from one cell to another.</param>
    public void Walls(Easel g, Tint cap, Action<Facade, double, double> cover)
    {
        foreach (var (face, from, to, shade) in (ReadOnlySpan<(Facade, double, double, double)>)[(Left, Y0, Y1, 0), (Right, X0, X1, 0.1)])
        {
            for (double ahead = 0.6; ahead < 4; ahead += 0.6)
            {
                g.Fill(Shape.Polygon(face.At(from, 0, 0), face.At(to, 0, 0), face.At(to, ahead, 0), face.At(from, ahead, 0)),
                    "4A2C40", 0.035);
            }

            Shape wall = face.Panel(from, 0, to, High);
            using (g.Clip(wall))
            {
                cover(face, from, to);
            }

            g.Fill(wall, Fade.Across(face.At(from, 0, 0).X, face.At(from + 9, 0, 0).X, (0, "5A3550", shade + 0.14), (1, "5A3550", shade)));
            g.Stroke(wall, cap.Ink, 2.4);
        }

        double x = X0 - Thick;
        double y = Y0 - Thick;
        g.Inked(Facade.AlongX(Y1).Panel(x, 0, X0, High), cap, 2.4);
        g.Inked(Facade.AlongY(X1).Panel(y, 0, Y0, High), cap.Right, 2.4);
        g.Inked(Iso.Top(High, Shape.Line(X0, Y0, X0, Y1, x, Y1, x, y, X1, y, X1, Y0).Close()), cap.Top, 2.6);
    }
}
