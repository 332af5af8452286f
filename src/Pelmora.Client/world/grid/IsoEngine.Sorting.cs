namespace Pelmora.Client;

/// <summary>A quicker, rougher ordering for lists of one's own. The place's order doesn't use it: it gives another picture.</summary>
public sealed partial class IsoEngine
{
    public static bool lineOverlap(float pos1, float len1, float pos2, float len2) => pos2 + len2 > pos1 && pos1 + len1 > pos2;

    public static bool doOverlap(float l1x, float l1y, float r1x, float r1y, float l2x, float l2y, float r2x, float r2y) =>
        l1x < r2x && l2x < r1x && l1y < r2y && l2y < r1y;

    /// <summary>Orders a part of a list, both ends included, from back to front.</summary>
    public void quicksort(List<IsoParameters> list, int start, int end)
    {
        while (start < end)
        {
            int pivot = partition(list, start, end);
            quicksort(list, start, pivot - 1);
            start = pivot + 1;
        }
    }

    /// <summary>Brings what lies behind the last entry before it, and tells where that entry is then.</summary>
    public int partition(List<IsoParameters> list, int start, int end)
    {
        IsoParameters pivot = list[end];
        for (int i = start; i <= end; i++)
        {
            IsoParameters p = list[i];
            bool holdsPivot = p.sortingPriority == pivot.sortingPriority && p.isoZ == pivot.isoZ &&
                p.isoX <= pivot.isoX && p.isoY <= pivot.isoY &&
                p.isoX + p.isoWidth >= pivot.isoX + pivot.isoWidth && p.isoY + p.isoLength >= pivot.isoY + pivot.isoLength;
            if (!holdsPivot && checkDepth(p, pivot))
            {
                (list[i], list[start]) = (list[start], p);
                start++;
            }
        }

        (list[start], list[end]) = (list[end], list[start]);
        return start;
    }
}
