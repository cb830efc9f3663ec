using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>What hangs under the sky of the title: the hero on the chain that ties the worlds together.</summary>
internal static class TitleSky
{
    public static SceneObject Build(SceneObject sky)
    {
        var view = new SceneObject("View", sky);
        return view;
    }
}
