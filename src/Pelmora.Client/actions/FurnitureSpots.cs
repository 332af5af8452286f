namespace Pelmora.Client;

/// <summary>Where one stands to use a piece of furniture, and where one looks then.</summary>
internal static class FurnitureSpots
{
    /// <summary>How far one goes along a wall to find room for dancing.</summary>
    private const int MostStepsAside = 5;

    /// <summary>
    /// The cell and the facing; null for what can't be used. The table tells it for furniture as drawn: how far out in front of it,
    /// how far along its side, and the facing. Turned furniture exchanges the two directions. Of a bench the tapped half counts.
    /// </summary>
    public static (GridPoint Cell, int Facing)? Find(IsoEngine engine, IsoParameters thing, float tappedX, float tappedY)
    {
        if (thing.orientation is not (1 or -1))
        {
            return null;
        }

        bool isTurned = thing.orientation == -1;
        float width = thing.isoWidth / engine.cellSize;
        float length = thing.isoLength / engine.cellSize;
        (int front, int side) = (thing.isoPointX, thing.isoPointY);
        float tapped = tappedY;
        if (isTurned)
        {
            (front, side, width, length, tapped) = (side, front, length, width, tappedX);
        }

        float edge = front + width;
        (float Out, float Along, int Facing)? spot = thing.isoTag switch
        {
            "Bookcase" or "Bollard" or "Stove" or "Shower" or "KitchenSink" => (edge, side + 1, -1),
            "Sink" => (edge, side, -1),
            "Fridge" => ((int)edge + 4, side + 2, -1),
            "Dumbbells" or "Guitar" => ((int)edge + 1, side + 1, -1),
            "Bed" or "Double_Bed" => (edge, side + 5, -1),
            "Chair" or "Stool" or "Toilet" => (edge, side + (length * 0.5f), 1),
            "Bench" or "Sofa" or "BenchSummerFest" => (edge, tapped <= side + 3 ? side + 3 : side + 7, 1),
            "Moto" => (edge, side + 2, 1),
            "Drums" => (front - 2, side + 5, 1),
            "Microphone" or "MicrophoneClub" or "KeysClub" => (front - 4, side + (length * 0.5f), 1),
            "Recorder" => ((int)edge + 1, side + 1, -1),
            "ResultJob" => (front + 6, side + 3, -1),
            "FishingPlace" => (front + 3, side + 3, -1),
            "Player" => isTurned ? (front, side + 1, -1) : (front + 1, side, -1),
            _ => null,
        };
        if (spot is not var (outwards, along, facing))
        {
            return null;
        }

        GridPoint cell = Cell(outwards, along);
        for (int step = 1; thing.isoTag == "Recorder" && step <= MostStepsAside && !engine.isWalkable(cell.X, cell.Y); step++)
        {
            cell = Cell(outwards + step, along);
        }

        return (cell, facing * thing.orientation);

        GridPoint Cell(float outwards, float along) =>
            isTurned ? new GridPoint((int)along, (int)outwards) : new GridPoint((int)outwards, (int)along);
    }
}
