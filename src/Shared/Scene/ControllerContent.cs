using System.Reflection;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The clips, textures and files of a whole game: the public fields of its controller are named after them. Levels load
/// their own models.
/// </summary>
public static class ControllerContent
{
    /// <summary>Reads them while the last scene still runs.</summary>
    public static void Preload<T>(SceneLoad load) where T : Component
    {
        var fields = FieldsOf(typeof(T));
        for (int i = 0; i < fields.Length; i++)
        {
            ContentFor(fields[i]);
            load.Progress = (i + 1f) / fields.Length;
        }
    }

    public static void HandTo(Component controller)
    {
        foreach (var field in FieldsOf(controller.GetType()))
        {
            if (ContentFor(field) is { } content) field.SetValue(controller, content);
        }
    }

    private static FieldInfo[] FieldsOf(Type controller) => controller.GetFields(BindingFlags.Instance | BindingFlags.Public);

    private static object? ContentFor(FieldInfo field)
    {
        if (field.FieldType == typeof(AudioClip)) return Assets.Sound(field.Name);
        if (field.FieldType == typeof(Texture)) return Assets.Texture(field.Name);
        if (field.FieldType == typeof(byte[])) return Assets.Bytes(field.Name);
        return field.FieldType == typeof(ScreenFont) ? ScreenFont.Load() : null;
    }
}
