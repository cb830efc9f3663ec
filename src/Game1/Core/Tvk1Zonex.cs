using System.Numerics;
using System.Runtime.InteropServices;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The rail: cross-sections one behind the other along z, which hold everything that flies within the course.
/// And the ground below it: quadrilaterals in a grid, which say how high it is at any place.
/// </summary>
public static class Tvk1Zonex
{
    private const float NotOnZone = -1000000;
    private const ushort NoZone = 0xFFFF;
    private const uint EmptyCell = 0xFFFFFFFF;

    /// <summary>Height where there is no ground, in hundredths of a unit.</summary>
    private const float HeightWithoutZone = 3000;

    /// <summary>A zone also answers this far outside its left and right edges, so that no gap opens between two.</summary>
    private const float EdgeMargin = 2;

    // ---------- rail ----------

    /// <param name="scale">World units per unit of the data, whose y points down.</param>
    public static void Install_Path(byte[] asset, float scale)
    {
        using var reader = new BinaryReader(new MemoryStream(asset));
        var path = new GV.PATH[reader.ReadInt32()];
        for (int i = 0; i < path.Length; i++)
        {
            path[i] = new GV.PATH
            {
                Haut_Gauche = ReadPoint(reader, scale),
                Haut_Droite = ReadPoint(reader, scale),
                Bas_Gauche = ReadPoint(reader, scale),
                Bas_Droite = ReadPoint(reader, scale),
                Centre = ReadPoint(reader, scale),
            };
            reader.ReadInt64();
        }
        for (int i = 0; i < path.Length - 1; i++)
        {
            path[i].AngleXY = Maths.LookRotation(path[i + 1].Centre - path[i].Centre);
            var angles = Maths.ToEuler(path[i].AngleXY);
            path[i].Angle_X = angles.X;
            path[i].Angle_Y = angles.Y;
        }
        CopyHeading(path[^2], path[^1]);
        GV.Liste_Path = path;
        GV.Nb_Path = path.Length;
        GV.Path_Adjust_Haut = 0;
        GV.Path_Adjust_Bas = 0;
    }

    public static void Free_Path() => GV.Liste_Path = [];

    /// <summary>Puts the section at that depth into <see cref="GV.Current_Path"/>.</summary>
    /// <returns>The section at or before it.</returns>
    public static int Find_Current_Path(float z)
    {
        var list = GV.Liste_Path;
        int last = GV.Nb_Path - 1;
        int index = 0;
        int next = 0;
        float t = 0;
        if (z >= list[last].Centre.Z)
        {
            index = next = last;
        }
        else if (z > list[0].Centre.Z)
        {
            next = 1;
            while (list[next].Centre.Z < z) next++;
            index = next - 1;
            t = Math.Clamp((z - list[index].Centre.Z) / (list[next].Centre.Z - list[index].Centre.Z), 0, 1);
        }
        var a = list[index];
        var b = list[next];
        var current = GV.Current_Path;
        current.Haut_Gauche = a.Haut_Gauche + t * (b.Haut_Gauche - a.Haut_Gauche);
        current.Haut_Droite = a.Haut_Droite + t * (b.Haut_Droite - a.Haut_Droite);
        current.Bas_Gauche = a.Bas_Gauche + t * (b.Bas_Gauche - a.Bas_Gauche);
        current.Bas_Droite = a.Bas_Droite + t * (b.Bas_Droite - a.Bas_Droite);
        current.Centre = a.Centre + t * (b.Centre - a.Centre);
        current.Haut_Gauche.Y += GV.Path_Adjust_Haut;
        current.Haut_Droite.Y += GV.Path_Adjust_Haut;
        current.Bas_Gauche.Y -= GV.Path_Adjust_Bas;
        current.Bas_Droite.Y -= GV.Path_Adjust_Bas;
        CopyHeading(a, current);
        return index;
    }

    /// <summary>Depth of the whole rail.</summary>
    public static float get_total_progression() => GV.Liste_Path[GV.Nb_Path - 1].Centre.Z - GV.Liste_Path[0].Centre.Z;

    public static float get_current_progression(Vector3 axe) => MathF.Max(0, axe.Z - GV.Liste_Path[0].Centre.Z);

    /// <summary>0 to 99.</summary>
    public static int get_percentage_progression(Vector3 axe) =>
        get_percentage_progression(get_total_progression(), get_current_progression(axe));

    public static int get_percentage_progression(float total, float current) => Math.Clamp((int)(current * 100 / total), 0, 99);

    /// <summary>The place of a point in the cross-section at its depth.</summary>
    public static void get_target_pos_info(Vector3 axe, out float percentage_gauche_droite, out float percentage_haut_bas)
    {
        Find_Current_Path(axe.Z);
        var path = GV.Current_Path;
        float left = (path.Bas_Gauche.X + path.Haut_Gauche.X) / 2;
        float right = (path.Bas_Droite.X + path.Haut_Droite.X) / 2;
        float top = (path.Haut_Gauche.Y + path.Haut_Droite.Y) / 2;
        float bottom = (path.Bas_Gauche.Y + path.Bas_Droite.Y) / 2;
        float x = MathF.Min(MathF.Max(axe.X, left), right);
        percentage_gauche_droite = (x - left) * 100 / (right - left);
        // The bounds are taken in this order although the top lies above the bottom: the water of level five is lit by it.
        float y = MathF.Min(MathF.Max(axe.Y, top), bottom);
        percentage_haut_bas = (y - bottom) * 100 / (top - bottom);
    }

    public static Vector3 calcul_interpolation(float ax, float ay, float az, float bx, float by, float bz, float r)
    {
        var a = new Vector3(ax, ay, az);
        return a + (new Vector3(bx, by, bz) - a) * Math.Clamp(r, 0, 1);
    }

    // ---------- ground ----------

    /// <param name="scale">World units per unit of the data, whose y points up.</param>
    public static void installe_zonex(byte[] asset, float scale)
    {
        GV.Zone_Master_Scale = scale;
        GV.Zone_Master_InvScale = 1 / scale;
        using var reader = new BinaryReader(new MemoryStream(asset));
        GV.Zone_X_Min = reader.ReadInt32();
        GV.Zone_X_Max = reader.ReadInt32();
        GV.Zone_Z_Min = reader.ReadInt32();
        GV.Zone_Z_Max = reader.ReadInt32();
        GV.Zone_Largeur_Nb_Case = reader.ReadInt32();
        GV.Zone_Hauteur_Nb_Case = reader.ReadInt32();
        GV.Zone_Largeur_Case = reader.ReadInt32();
        GV.Zone_Hauteur_Case = reader.ReadInt32();
        GV.Zonex_Vertex = new Vector3[reader.ReadUInt16()];
        for (int i = 0; i < GV.Zonex_Vertex.Length; i++)
            GV.Zonex_Vertex[i] = new Vector3(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
        GV.Nb_Zone = reader.ReadUInt16();
        GV.Zonex_Data = new GV.ZONEX[GV.Nb_Zone];
        for (int i = 0; i < GV.Nb_Zone; i++) GV.Zonex_Data[i] = ReadZone(reader);
        GV.Zonex_Offset = new uint[GV.Zone_Largeur_Nb_Case * GV.Zone_Hauteur_Nb_Case];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(GV.Zonex_Offset.AsSpan()));
        GV.Zonex_Case = new ushort[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(GV.Zonex_Case.AsSpan()));
    }

    public static void free_zonex()
    {
        GV.Zonex_Offset = [];
        GV.Zonex_Data = [];
        GV.Zonex_Case = [];
        GV.Zonex_Vertex = [];
    }

    /// <summary>Height of one zone at a point, all in hundredths of a unit; -1000000 if the point is not on it.</summary>
    public static float test_avec_zonex(GV.ZONEX zone, float x, float z)
    {
        int xi = (int)x;
        int zi = (int)z;
        var far = GV.Zonex_Vertex[zone.V[0]];
        float depth = far.Z - zi;
        if (depth < 0) return NotOnZone;
        Vector3 a = far, b = far;
        if (depth > 0 && !(FindEdge(zone, depth, 3, -1, 0, out a) && FindEdge(zone, depth, 1, 1, 3, out b))) return NotOnZone;
        if (a.X >= b.X) (a, b) = (b, a);
        float left = a.X - EdgeMargin;
        float right = b.X + EdgeMargin;
        if (xi < left || xi > right) return NotOnZone;
        return a.Y + (b.Y - a.Y) * (xi - left) / (right - left);
    }

    /// <summary>Height of the ground at a place in the world.</summary>
    /// <param name="numero_zone">The caller's memory of the zone found last, 0xFFFF for none.</param>
    public static float get_info_zonex(float x, float z, ref ushort numero_zone)
    {
        float xs = x * GV.Zone_Master_InvScale;
        float zs = z * GV.Zone_Master_InvScale;
        if (numero_zone != NoZone)
        {
            float height = test_avec_zonex(GV.Zonex_Data[numero_zone], xs, zs);
            if (height != NotOnZone) return height * GV.Zone_Master_Scale;
        }
        numero_zone = NoZone;
        if (xs >= GV.Zone_X_Min && xs <= GV.Zone_X_Max && zs >= GV.Zone_Z_Min && zs <= GV.Zone_Z_Max)
        {
            int column = (int)(xs - GV.Zone_X_Min) / GV.Zone_Largeur_Case;
            int row = (int)(zs - GV.Zone_Z_Min) / GV.Zone_Hauteur_Case;
            int cell = column + GV.Zone_Largeur_Nb_Case * row;
            // A point on the far edge of the grid may fall into a row that the table doesn't have.
            if (cell < GV.Zonex_Offset.Length && GV.Zonex_Offset[cell] != EmptyCell)
            {
                for (uint i = GV.Zonex_Offset[cell]; GV.Zonex_Case[i] != NoZone; i++)
                {
                    float height = test_avec_zonex(GV.Zonex_Data[GV.Zonex_Case[i]], xs, zs);
                    if (height == NotOnZone) continue;
                    numero_zone = GV.Zonex_Case[i];
                    return height * GV.Zone_Master_Scale;
                }
            }
        }
        return HeightWithoutZone * GV.Zone_Master_Scale;
    }

    private static Vector3 ReadPoint(BinaryReader reader, float scale)
    {
        float x = reader.ReadSingle() * scale;
        float y = reader.ReadSingle() * scale;
        return new Vector3(x, -y, reader.ReadSingle() * scale);
    }

    private static GV.ZONEX ReadZone(BinaryReader reader)
    {
        var zone = new GV.ZONEX();
        for (int v = 0; v < 4; v++) zone.V[v] = reader.ReadUInt16();
        zone.Type = reader.ReadUInt16();
        zone.Numero_Sector = reader.ReadByte();
        zone.Zone_Sbire = reader.ReadByte();
        zone.Light = reader.ReadUInt16();
        zone.Flag = reader.ReadUInt16();
        reader.ReadUInt32();
        return zone;
    }

    private static void CopyHeading(GV.PATH from, GV.PATH to)
    {
        to.AngleXY = from.AngleXY;
        to.Angle_X = from.Angle_X;
        to.Angle_Y = from.Angle_Y;
    }

    /// <summary>Walks from the farthest corner along one side of a zone until it is that much nearer.</summary>
    private static bool FindEdge(GV.ZONEX zone, float rest, int corner, int step, int lastCorner, out Vector3 found)
    {
        var from = GV.Zonex_Vertex[zone.V[0]];
        for (; ; corner += step)
        {
            var to = GV.Zonex_Vertex[zone.V[corner]];
            float drop = from.Z - to.Z;
            if (drop >= rest)
            {
                // Multiplied first: a corner that is met exactly must not be rounded up to the next hundredth.
                found = from + (to - from) * rest / drop;
                found.X = MathF.Ceiling(found.X);
                found.Y = MathF.Ceiling(found.Y);
                return true;
            }
            if (drop < 0 || corner == lastCorner)
            {
                found = default;
                return false;
            }
            rest -= drop;
            from = to;
        }
    }
}
