namespace Tarvik.Content.Models.MenuRooms;

/// <summary>What stands behind game one's menus: the intro's hangar, the chamber in which robots are chosen, and the letters of names.</summary>
public sealed class MenuRoomModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("Font3DPrefab", LetterWheel.Build);
        catalog.ExpectParts("Font3DPrefab", LetterWheel.Parts);

        catalog.Model("tvk1selectpl1prefab", StandingRobots.Standard);
        catalog.Model("tvk1selectpl2prefab", StandingRobots.Swift);
        catalog.Model("tvk1selectpl3prefab", StandingRobots.Heavy);

        catalog.Model("tvk1selectroomprefab", LaunchHall.Build);
        catalog.Model("introprefab", Hangar.Build);
    }
}
