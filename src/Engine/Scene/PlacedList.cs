namespace Tarvik.Engine;

internal delegate ref int PlaceOf<T>(T item);

/// <summary>
/// A list whose members know their place, so that a whole level can leave it in one step. The last one takes the place of
/// what goes.
/// </summary>
internal sealed class PlacedList<T>(PlaceOf<T> placeOf)
{
    // With room for the fullest level, so that it doesn't grow in play.
    private readonly List<T> items = new(4096);

    public IReadOnlyList<T> Items => items;

    public int Count => items.Count;

    public T this[int index] => items[index];

    public void Add(T item)
    {
        placeOf(item) = items.Count;
        items.Add(item);
    }

    public void Remove(T item)
    {
        int place = placeOf(item);
        var last = items[^1];
        items[place] = last;
        placeOf(last) = place;
        items.RemoveAt(items.Count - 1);
    }
}
