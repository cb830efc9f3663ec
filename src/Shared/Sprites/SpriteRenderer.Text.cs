/*
 * Queues texts during a step and turns them into letter quads when DrawTexts runs. InitFontSystem
 * comes first and makes one mesh for each text list; Insert2DFont32 then only stores a record.
 * DrawTexts requests the letters of all records, lays them out with BuildFontQuads, draws each
 * list and empties the queue, so a text has to be queued again in every step. InsertHelpButton
 * doesn't use the queue: it writes its quad at once into the sprite mesh of entry 0.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Texts from a font, queued anew in every step, and the icons of buttons that go with them.
public abstract partial class SpriteRenderer
{
    private const float HalfFontSize = ScreenFont.Size / 2f;
    private const float ButtonIconSize = 128;
    /// <summary>
    /// One pixel in 512 less than the 0.25 from cell to cell, so that an icon's far edges stop
    /// short of its neighbour.
    /// </summary>
    private const float ButtonIconUv = 127 / 512f;

    /// <summary>Bottom left, bottom right, top left, top right: one triangle of each diagonal's side.</summary>
    private static readonly int[] GlyphPattern = [0, 1, 2, 1, 2, 3];

    /// <summary>
    /// Four corners in one point make triangles without area, which draw nothing.
    /// </summary>
    private static readonly Vector3 CollapsedGlyph = new(0, 0, -1);

    private Shader FontblendingAlphaShader = Shader.FontAlpha;
    private Shader FontblendingAdditiveShader = Shader.FontAlpha;
    /// <summary>
    /// Null until InitFontSystem has run; DrawTexts then skips layout and drawing.
    /// </summary>
    private FontMesh[]? TheFontMeshes;
    private ScreenFont? TFont0;
    /// <summary>
    /// Only the first CurrentFontRecord elements are valid. It is empty before InitFontSystem, so
    /// texts queued earlier are dropped.
    /// </summary>
    private FontRecord[] TheFontRecord = [];
    private int CurrentFontRecord;
    /// <summary>
    /// The glyphs of the text being laid out, reused for each one. Its length also limits how many
    /// letters of one text are shown.
    /// </summary>
    private FontGlyph[] Tci = [];
    /// <summary>
    /// Counts rebuilds of the font's texture since DrawTexts last set it to 0. ScreenFont ignores
    /// subscribers to its event, so that event never raises it.
    /// </summary>
    private int RebuildFontCpt;

    /// <summary>All letters of one text list.</summary>
    public struct FontMesh
    {
        public Material material0;
        public DynamicMesh m;
        /// <summary>
        /// This and the next two are the arrays of m, taken over in InitFontSystem; after writing
        /// to them, m.Changed() has to be called.
        /// </summary>
        public Vector3[] verts;
        public Vector2[] uv;
        public Color32[] colors32;
        public int MaxQuads;
        /// <summary>
        /// Letters in the step before, which tells DrawTextList how many leftovers to collapse.
        /// </summary>
        public int LastCurrentQuads;
        public int CurrentQuads;
        public bool MeshNeedUpdate;
        public bool WasDrawnPreviousFrame;
    }

    /// <summary>One queued text.</summary>
    public struct FontRecord
    {
        public string str;
        /// <summary>
        /// Index into TheFontMeshes, so it must be below the number of lists given to
        /// InitFontSystem.
        /// </summary>
        public byte listnumber;
        public Vector3 pos;
        public Vector3 scale;

        /// <summary>At the letters' top edge, and at their bottom edge.</summary>
        public Color32 color1;
        public Color32 color2;
        public FontStyle fontstyle;
        public bool XCentered;
    }

    /// <summary>
    /// Read while InitFontSystem builds the materials; a different answer later has no effect on
    /// those.
    /// </summary>
    protected virtual Shader FontShader => Shader.FontAlpha;

    /// <summary>One text list, to look at what was written.</summary>
    public ref readonly FontMesh TextMeshAt(int list) => ref TheFontMeshes![list];

    /// <param name="renderingParams">One element for each text list; only the render queue counts.</param>
    /// <param name="maxfontrecord">How many texts can be queued in a step.</param>
    /// <param name="quadcount">How many letters each list can hold.</param>
    public void InitFontSystem(ScreenFont f0, RenderingParameters[] renderingParams, int maxfontrecord, int quadcount)
    {
        // Must come before TFont0 is replaced, because it unsubscribes from the old font through
        // that field.
        FreeTexts();
        TFont0 = f0;
        FontblendingAlphaShader = FontblendingAdditiveShader = FontShader;
        TheFontMeshes = new FontMesh[renderingParams.Length];
        TheFontRecord = new FontRecord[maxfontrecord];
        CurrentFontRecord = 0;
        int[] indices = DynamicMesh.QuadIndices(quadcount, GlyphPattern);
        for (int i = 0; i < TheFontMeshes.Length; i++)
        {
            var mesh = new DynamicMesh(4 * quadcount, indices) { Bounds = ScreenBounds };
            Array.Fill(mesh.Positions, CollapsedGlyph);
            Array.Fill(mesh.Colors, whiteColor);
            TheFontMeshes[i] = new FontMesh
            {
                material0 = new Material(FontblendingAlphaShader, f0.Texture) { Queue = renderingParams[i].renderQueue },
                m = mesh,
                verts = mesh.Positions,
                uv = mesh.Uvs,
                colors32 = mesh.Colors,
                MaxQuads = quadcount,
            };
        }
        Tci = new FontGlyph[quadcount];
        f0.TextureRebuilt += OnFontTextureRebuilt0;
    }

    public void Insert2DFont32(byte list, Vector3 pos, Vector3 scale, Color32 col, string str, FontStyle fs, bool xcentered) =>
        Insert2DFont32(list, pos, scale, col, col, str, fs, xcentered);

    /// <param name="pos">Where the pen starts, or the middle of a centred text.</param>
    /// <param name="col1">At the letters' top edge.</param>
    /// <param name="col2">At their bottom edge.</param>
    public void Insert2DFont32(byte list, Vector3 pos, Vector3 scale, Color32 col1, Color32 col2, string str, FontStyle fs, bool xcentered)
    {
        // When the queue is full, further texts of this step are left out silently.
        if (CurrentFontRecord == TheFontRecord.Length) return;
        TheFontRecord[CurrentFontRecord++] = new FontRecord
        {
            str = str,
            listnumber = list,
            pos = pos,
            scale = scale,
            color1 = col1,
            color2 = col2,
            fontstyle = fs,
            XCentered = xcentered,
        };
    }

    /// <summary>
    /// Letters are requested at the fixed size; a text's scale only stretches its quads.
    /// </summary>
    public void RequestFont(int n) => TFont0!.RequestCharacters(TheFontRecord[n].str, ScreenFont.Size, TheFontRecord[n].fontstyle);

    public void OnFontTextureRebuilt0() => Interlocked.Increment(ref RebuildFontCpt);

    /// <summary>Lays out one queued text.</summary>
    public void BuildFontQuads(int n)
    {
        ref readonly var text = ref TheFontRecord[n];
        ref var list = ref TheFontMeshes![text.listnumber];
        // A longer text is cut off here, and centring then goes by the part that is left.
        int length = Math.Min(text.str.Length, Tci.Length);
        float sum = 0;
        // A centred text needs its full width before the first letter can be placed, hence two
        // passes over the letters.
        for (int k = 0; k < length; k++)
        {
            Tci[k] = TFont0!.GlyphOf(text.str[k], ScreenFont.Size, text.fontstyle);
            sum += Tci[k].Advance;
        }
        // With advances of 100 in all, scale 2 and a centre at 400, the pen starts at 300 and ends
        // at 500.
        float x = text.XCentered ? text.pos.X - 0.5f * sum * text.scale.X : text.pos.X;
        float y = text.pos.Y - HalfFontSize * text.scale.Y;
        // A full list cuts the text off in the middle, without moving the letters already placed.
        for (int k = 0; k < length && list.CurrentQuads < list.MaxQuads; k++)
        {
            ref readonly var glyph = ref Tci[k];
            int a = 4 * list.CurrentQuads++;
            float left = x + text.scale.X * glyph.MinX;
            float right = x + text.scale.X * glyph.MaxX;
            // Glyph heights count upwards from y and the screen downwards, hence the minus. At
            // scale 1 and pos.Y 100, y is 84; a glyph from -4 to 20 then has its bottom at 88 and
            // its top at 64.
            float bottom = y - text.scale.Y * glyph.MinY;
            float top = y - text.scale.Y * glyph.MaxY;
            list.verts[a] = new Vector3(left, bottom, text.pos.Z);
            list.verts[a + 1] = new Vector3(right, bottom, text.pos.Z);
            list.verts[a + 2] = new Vector3(left, top, text.pos.Z);
            list.verts[a + 3] = new Vector3(right, top, text.pos.Z);
            // Same corner order as the vertices above, bottom edge first, which differs from the
            // sprites' order.
            list.uv[a] = new Vector2(glyph.Left, glyph.Bottom);
            list.uv[a + 1] = new Vector2(glyph.Right, glyph.Bottom);
            list.uv[a + 2] = new Vector2(glyph.Left, glyph.Top);
            list.uv[a + 3] = new Vector2(glyph.Right, glyph.Top);
            list.colors32[a] = list.colors32[a + 1] = text.color2;
            list.colors32[a + 2] = list.colors32[a + 3] = text.color1;
            x += text.scale.X * glyph.Advance;
        }
        list.MeshNeedUpdate = true;
    }

    /// <summary>An icon from the sheet of sixteen that is the texture of entry 0, centred on the position.</summary>
    /// <param name="buttonIndex">Its cell, row by row from the top left.</param>
    public void InsertHelpButton(Vector3 universePosition, Vector3 scale, Color color, int buttonIndex)
    {
        int meshIdx = MeshIndexOf(0);
        int v = GetVertexIndex(meshIdx);
        if (v < 0) return;
        ref var mesh = ref CurrentMesh(meshIdx);
        var size = new Vector2(scale.X, scale.Y) * ButtonIconSize;
        var topLeft = new Vector2(universePosition.X, universePosition.Y) - size / 2;
        mesh.verts[v] = new Vector3(topLeft, universePosition.Z);
        mesh.verts[v + 1] = new Vector3(topLeft.X, topLeft.Y + size.Y, universePosition.Z);
        mesh.verts[v + 2] = new Vector3(topLeft.X + size.X, topLeft.Y, universePosition.Z);
        mesh.verts[v + 3] = new Vector3(topLeft + size, universePosition.Z);
        // Both index operations are on whole numbers: button 6 is column 2, row 1, so its top left
        // corner is (0.5, 0.75). Rows are subtracted because texture coordinates run upwards.
        var from = new Vector2(buttonIndex % 4 * 0.25f, 1 - buttonIndex / 4 * 0.25f);
        PutTexture(ref mesh, v, from, new Vector2(from.X + ButtonIconUv, from.Y - ButtonIconUv));
        PutColor(ref mesh, v, new Color32(color));
    }

    private void DrawTexts()
    {
        if (TheFontMeshes != null)
        {
            // Reset before the requests, so that only rebuilds caused by them count.
            Volatile.Write(ref RebuildFontCpt, 0);
            for (int n = 0; n < CurrentFontRecord; n++) RequestFont(n);
            if (Volatile.Read(ref RebuildFontCpt) > 0)
            {
                // The letters that were there have moved; asking again brings all of them into the new texture.
                for (int n = 0; n < CurrentFontRecord; n++) RequestFont(n);
            }
            // Layout waits until all letters are requested, since a rebuild in between would leave
            // finished quads with outdated texture coordinates.
            for (int n = 0; n < CurrentFontRecord; n++) BuildFontQuads(n);
            for (int i = 0; i < TheFontMeshes.Length; i++) DrawTextList(ref TheFontMeshes[i]);
        }
        // Also done without a font system, so that old texts don't turn up after a later start.
        CurrentFontRecord = 0;
    }

    private void DrawTextList(ref FontMesh list)
    {
        // With 10 letters before and 7 now, 3 are left over, and vertices 28 to 39 are collapsed.
        int unused = list.LastCurrentQuads - list.CurrentQuads;
        if (unused > 0)
        {
            Array.Fill(list.verts, CollapsedGlyph, 4 * list.CurrentQuads, 4 * unused);
            Array.Clear(list.uv, 4 * list.CurrentQuads, 4 * unused);
        }
        list.WasDrawnPreviousFrame = list.CurrentQuads > 0;
        if (list.WasDrawnPreviousFrame)
        {
            if (list.MeshNeedUpdate)
            {
                // Only the letters of this step are drawn: 7 letters make 42 indices.
                list.m.IndexCount = list.CurrentQuads * GlyphPattern.Length;
                list.m.Changed();
                list.MeshNeedUpdate = false;
            }
            Graphics.DrawMesh(list.m, universeToCameraCoordMatrix, list.material0, currentLayerMask);
        }
        // Has to stay at the end, as the steps above need both counts. Lists without text pass
        // through here too, which keeps their counts right.
        list.LastCurrentQuads = list.CurrentQuads;
        list.CurrentQuads = 0;
    }

    private void FreeTexts()
    {
        // Nothing to free before the first InitFontSystem; past this point TFont0 is set, as both
        // are assigned there.
        if (TheFontMeshes == null) return;
        foreach (var list in TheFontMeshes) list.m.Dispose();
        TheFontMeshes = null;
        TFont0!.TextureRebuilt -= OnFontTextureRebuilt0;
    }
}
