namespace Pelmora.Engine;

/// <summary>Finds what lies under a point of the world.</summary>
public static class Picking
{
    /// <summary>
    /// All colliders under the point, the front-most drawn first: by the sorting of the nearest drawable on the collider's object or
    /// above it, then by nearer z, then the newer.
    /// </summary>
    public static IReadOnlyList<Collider> At(Vector2 point)
    {
        List<Hit>? hits = null;
        IReadOnlyList<Collider> all = Collider.All;
        for (int i = 0; i < all.Count; i++)
        {
            Collider collider = all[i];

            // Avatars in windows have colliders too, but those lie in the window's space.
            if (collider.IsActive && collider.Object.Canvas is null
                && HitTest.TryPlace(collider.Object, point, out Vector2 place) && collider.Contains(place))
            {
                (hits ??= []).Add(new Hit(collider, i));
            }
        }

        if (hits is null)
        {
            return [];
        }

        hits.Sort();
        return hits.ConvertAll(static hit => hit.Collider);
    }

    private readonly struct Hit : IComparable<Hit>
    {
        private readonly int layer;
        private readonly int order;
        private readonly float depth;
        private readonly int age;

        public Hit(Collider collider, int age)
        {
            Collider = collider;
            this.age = age;
            Drawable? shown = collider.Object.GetInParents<Drawable>();
            layer = shown is null ? -1 : SortingLayers.IndexOf(shown.SortingLayer);
            order = shown?.Order ?? 0;
            depth = (shown?.Object ?? collider.Object).WorldDepth;
        }

        public Collider Collider { get; }

        public int CompareTo(Hit other)
        {
            int result = other.layer.CompareTo(layer);
            result = result != 0 ? result : other.order.CompareTo(order);
            result = result != 0 ? result : depth.CompareTo(other.depth);
            return result != 0 ? result : other.age.CompareTo(age);
        }
    }
}
