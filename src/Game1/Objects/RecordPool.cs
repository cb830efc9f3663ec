namespace Tarvik;

/// <summary>Records of objects that come and go all the time: taken at insertion, given back by the free step.</summary>
internal static class RecordPool<T> where T : class, new()
{
    private static readonly Stack<T> Free = new();

    /// <summary>One that may carry its last owner's values: the insertion sets every field.</summary>
    public static T Take() => Free.TryPop(out var record) ? record : new T();

    public static void Give(T record) => Free.Push(record);

    /// <summary>Makes sure that so many can be taken without making one.</summary>
    public static void Fill(int count)
    {
        while (Free.Count < count) Free.Push(new T());
    }
}
