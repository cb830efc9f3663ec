namespace Tarvik;

/// <summary>Moves models made of rigid parts by key-frame animations, with cross-fades between stretches of them.</summary>
public static class Tvk1Anime
{
    public static void clear_liste_struct_anime()
    {
    }
}
