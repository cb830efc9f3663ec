namespace Tarvik.Content.Models.MenuRooms;

/// <summary>What stands behind game one's menus: the intro's hangar, and the hall in which robots are chosen.</summary>
public sealed class MenuRoomModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("tvk1selectpl1prefab", StandingRobots.Standard);
        catalog.Model("tvk1selectpl2prefab", StandingRobots.Swift);
        catalog.Model("tvk1selectpl3prefab", StandingRobots.Heavy);

        catalog.Model("tvk1selectroomprefab", LaunchHall.Build);
        catalog.Model("introprefab", Hangar.Build);
    }
}
