namespace Pelmora.Client;

/// <summary>
/// The reward pieces that leap out of things: they rise, fall, bounce once or twice on a floor of their own, sink in and vanish.
/// </summary>
public sealed class PiecesManager : SingleComponent<PiecesManager>
{
    private const double SecondsBetween = 0.2;
    private static readonly float friction = 0.8f;
    private static readonly float gravity = 0.06f;

    /// <summary>How far a piece sinks into its floor.</summary>
    private const float Depth = 0.4f;

    private readonly List<Piece> pieces = [];

    /// <summary>Lets pieces leap out where a thing or somebody of the present place stands.</summary>
    public static void Burst(string pieceName, int count, string isoID, string sheet = "Pieces", float scale = 0.5f)
    {
        if (instance is { } manager && GameManager.instance.isoEngine.Alive() is { } engine
            && engine.getIsoParameters(isoID) is { } stands
            && Shared.Sheet(sheet) is { } atlas)
        {
            Vector3 place = engine.pointToPixelsWorldUnits(new Vector3(stands.isoPointX, stands.isoPointY, 0));
            manager.StartRoutine(manager.createPiece(pieceName, atlas, count, scale, place.X, place.Y));
        }
    }

    /// <summary>Lets pieces leap out of a point of the place, one after the other.</summary>
    public IEnumerator createPiece(string pieceName, Atlas atlas, int count, float scale, float x, float y)
    {
        for (int i = 0; i < count; i++)
        {
            yield return Wait.Seconds(SecondsBetween);
            var thing = new SceneObject(pieceName, Object) { LocalScale = new Vector2(scale), LocalPosition = new Vector3(x, y, 0) };
            SpriteRenderer picture = thing.Add<SpriteRenderer>();
            picture.Sprite = atlas[pieceName];
            picture.SortingLayer = "Pieces";
            var piece = new Piece(thing, y - Between(0.5f, 1.5f)) { Velocity = new Vector2(Between(-0.4f, 0.4f), Between(0.2f, 0.3f)) };
            pieces.Add(piece);
            StartRoutine(deletePiece(piece));
        }
    }

    protected override void FixedUpdate()
    {
        foreach (Piece piece in pieces)
        {
            piece.Fall();
        }
    }

    private static float Between(float from, float to) => from + ((to - from) * Chance.Dice.NextSingle());

    private IEnumerator deletePiece(Piece piece)
    {
        yield return Wait.Seconds(Between(2, 4));
        pieces.Remove(piece);
        piece.Thing.Destroy();
    }

    private sealed class Piece(SceneObject thing, float floor)
    {
        public SceneObject Thing => thing;

        /// <summary>The way of one tick.</summary>
        public Vector2 Velocity { get; set; }

        public void Fall()
        {
            Vector3 place = thing.LocalPosition;
            Vector2 velocity = Velocity;
            if (place.Y < floor && velocity.Y < 0)
            {
                velocity.Y = -velocity.Y;
            }

            velocity *= friction;
            velocity.Y -= gravity;
            Velocity = velocity;
            if (place.Y >= floor - Depth)
            {
                thing.LocalPosition = place + new Vector3(velocity, 0);
            }
        }
    }
}
