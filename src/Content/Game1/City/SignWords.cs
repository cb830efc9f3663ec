/*
 * Holds the type style and the wordings that signs in the city draw on.
 */
using Tarvik.Content.Pictures.Lettering;

namespace Tarvik.Content;

/// <summary>What the city's signs say.</summary>
internal static class SignWords
{
    /// <summary>
    /// Underpass both measures its name boards and sets their letters in this style; with two
    /// different styles the board would no longer fit its text.
    /// </summary>
    public static readonly TypeStyle Face = TypeStyle.Bold;

    public static readonly string[] Blades =
        ["HOTEL", "CINEMA", "ARCADE", "NOODLES", "MARKET", "RADIO", "TEA", "BAR", "24H", "カラオケ", "ラーメン", "ホテル", "ゲーム", "シネマ", "カフェ", "サウナ", "レコード"];

    public static readonly string[] Shops =
        [
            "HARBOR TEA", "NIGHT BOOKS", "RADIO DAYS", "SODA", "MOTORS", "ORBIT", "NOODLE BAR", "TAILOR", "CAMERA", "FLOWERS", "BAKERY", "RECORDS",
            "SPORT", "OPTIC", "ラーメン", "スシ", "パン", "ゲーム", "トイズ"];

    public static readonly string[] Boards = ["ORBIT COLA", "VEGA MOTORS", "LUNA TEA", "NOVA", "KOMET", "AURORA", "タルヴィク", "ギンガ", "ソーダ"];
}
