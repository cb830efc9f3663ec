using Tarvik.Engine;

namespace Tarvik;

/// <summary>This edition belongs to no store.</summary>
public sealed class SteamManager : Component
{
    public static bool Initialized => false;
}
