using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Draws flat sprites, boxes, pictures and texts: screens append quads while they step, and everything that was
/// appended is drawn at the end of the same step.
/// </summary>
/// <remarks>
/// Quads go into the current draw list. Every list has one mesh for each registered texture, each with room for
/// <c>maxQuadCount</c> quads; what a full mesh cannot take is dropped. Nothing here allocates while playing.
/// </remarks>
public abstract partial class SpriteRenderer : Component
{
    public const float PROJECTION_SCREEN_SIZE_WIDTH = 1280;
    public const float PROJECTION_SCREEN_SIZE_HEIGHT = 800;
    public const float PROJECTION_SCREEN_ASPECT_RATIO = 1.6f;

    // Numbers of layers, whatever their names say.
    public const int CAMERA_2D_LAYER_MASK = 8;
    public const int CAMERA_2DBEFORE_LAYER_MASK = 21;
    public const int CAMERA_3D_LAYER_MASK = 9;

    public const int MAX_TEXTURES = 9;
    public const float FADE_OVERLAY_SLIGHTLY_LARGER_WIDTH = 10;
    public const float FADE_OVERLAY_SLIGHTLY_LARGER_HEIGHT = 10;

    /// <summary>Two triangles that share the diagonal between the second and the third corner.</summary>
    private static readonly int[] QuadPattern = [2, 1, 0, 3, 1, 2];

    private static readonly Bounds ScreenBounds = Bounds.FromMinMax(new Vector3(-1280, -1280, 0), new Vector3(2560, 2560, 1000));
    private static readonly Bounds WorldBounds = Bounds.FromMinMax(new Vector3(-1e7f), new Vector3(1e7f));

    /// <summary>Added to the camera's position for sprites that stand around the camera.</summary>
    public Vector3 RelCameraPosOffset;

    public float LocalOverscan = 1;

    /// <summary>Everything registered; a sprite's number is its place in here.</summary>
    public DrawData[] drawData = [];

    /// <summary>The draw list that takes what is inserted.</summary>
    public int renderParamsIdx;

    protected readonly Vector3 forwardVector = Vector3.UnitZ;
    protected readonly Color32 whiteColor = Color32.White;
    protected readonly Vector3[] boxCorners = new Vector3[4];
    protected Quaternion rotationQuat = Quaternion.Identity;

    /// <summary>The camera as it stood at the end of the last step; sprites in the world are placed by it.</summary>
    protected Matrix4x4 cachedCameraMatrix;
    protected Vector3 cachedCameraPos;
    private Matrix4x4 cachedCameraPose;
    private readonly Crowd puffs = new();
    private readonly Crowd flashes = new();

    /// <summary>A camera that goes farther than that in a step has not moved but cut.</summary>
    protected virtual float CutFrom => float.PositiveInfinity;

    private readonly Quaternion identityQuaternion = Quaternion.Identity;
    private Camera? renderCamera;
    private CameraType cameraType;
    private Vector2 screenSize;
    private Matrix4x4 universeToCameraCoordMatrix;
    private Matrix4x4 universeToCameraCoordMatrixNoOverscan;
    private Matrix4x4 NoOverscantoOverscan;
    private int updateCameraAfterFrames;
    private int maxQuadCount = 512;
    private int maxVertexCount = 2048;
    private MeshListMesh[][] meshList = [];
    private RenderingParameters[] renderParams = [];
    private int drawBoxDataIdx;
    private int[] triangleIndices = [];
    private int currentLayerMask;

    private Shader? blendingNoneShader;
    private Shader? blendingAdditiveShader;
    private Shader? blendingSubtractiveShader;
    private Shader? blendingAlphaShader;
    private Shader? blendingNoTextureAlphaShader;
    private Shader? blendingNoTextureAdditiveShader;

    public enum Blending
    {
        None = 0,
        Additive = 1,
        Subtractive = 2,
        Alpha = 3,
        NoTextureAlpha = 4,
        NoTextureAdditive = 5,
    }

    public enum CameraType
    {
        /// <summary>The virtual screen: 1280 by 800 pixels from the top-left corner.</summary>
        CameraType2D = 0,

        /// <summary>The same on a layer of its own, for a camera that draws it behind everything.</summary>
        CameraType2DBefore = 1,

        /// <summary>Sprites in the world that face the camera.</summary>
        CameraType3DUniverseSpace = 2,

        /// <summary>Sprites at a fixed distance around the camera, such as planets.</summary>
        CameraType3DCameraSpace = 3,
    }

    /// <summary>One draw list.</summary>
    /// <param name="renderQueue">Orders the list against everything else that is drawn.</param>
    /// <param name="autoResetList">Whether the list is emptied after every step.</param>
    public record struct RenderingParameters(Blending blending, int renderQueue, bool autoResetList);

    /// <summary>One registered sprite or picture.</summary>
    public struct DrawData
    {
        public SPRSpriteInfo sprInfo;
        public SCRTextureFile scrInfo;

        /// <summary>The first mesh that its registration added to every list.</summary>
        public int meshIndex;

        /// <summary>Its left and right side at some heights, if much of it is empty.</summary>
        internal Vector2[]? Outline;
    }

    /// <summary>The quads of one texture in one draw list.</summary>
    public struct MeshListMesh
    {
        public Texture? texture;
        public Material? material;
        public DynamicMesh mesh;

        /// <summary>Vertices filled so far in this step, and at the end of the last one.</summary>
        public int currFrameQuadIndex;
        public int prevFrameQuadIndex;

        public Vector3[] verts;
        public Vector2[] uv;
        public Color32[] colors32;
        public bool trianglesSet;
        public bool vertexDataSet;

        /// <summary>Vertices behind this one have never held anything, so they need neither upload nor drawing.</summary>
        internal int usedVertices;

        /// <summary>Vertices of this step that are there only because sprites were cut into several quads.</summary>
        internal int cutVertices;

        /// <summary>Notes that a quad was written, so that it is uploaded.</summary>
        internal void Wrote(int firstVertex)
        {
            vertexDataSet = false;
            usedVertices = Math.Max(usedVertices, firstVertex + 4);
        }
    }

    /// <summary>Late steps left before the camera is read again.</summary>
    public int cameraUpdateAfterFrames
    {
        get => updateCameraAfterFrames;
        set => updateCameraAfterFrames = value;
    }

    /// <summary>How many meshes each draw list has.</summary>
    public int MeshCount => meshList.Length == 0 ? 0 : meshList[renderParamsIdx].Length;

    /// <summary>Less than 1 shrinks the virtual screen about its centre, for television sets that cut the edges off.</summary>
    protected virtual float AndroidTVOverscan => 1;

    /// <summary>One mesh of one list, to look at what was inserted.</summary>
    public ref readonly MeshListMesh MeshAt(int list, int mesh) => ref meshList[list][mesh];

    /// <param name="renderingParams">One element for each draw list; kept, and read again whenever it matters.</param>
    /// <param name="updateCamAfter">Late steps until the camera is read once more, or 0.</param>
    public void Initialize(CameraType type, int maxQuads, RenderingParameters[] renderingParams, int updateCamAfter)
    {
        FreeMeshes();
        updateCameraAfterFrames = updateCamAfter;
        renderParams = renderingParams;
        renderParamsIdx = 0;
        drawData = [];
        meshList = new MeshListMesh[renderingParams.Length][];
        Array.Fill(meshList, []);
        Array.Clear(boxCorners);
        maxQuadCount = maxQuads;
        maxVertexCount = maxQuads * 4;
        InitializeShaderAndGeometry();
        SetCamera(Object.GetComponent<Camera>(), type);
        currentLayerMask = type switch
        {
            CameraType.CameraType2D => CAMERA_2D_LAYER_MASK,
            CameraType.CameraType2DBefore => CAMERA_2DBEFORE_LAYER_MASK,
            _ => CAMERA_3D_LAYER_MASK,
        };
    }

    public void InitializeShaderAndGeometry()
    {
        blendingNoneShader = Shader.Find("Brivane/BlendingNone");
        blendingAdditiveShader = Shader.Find("Brivane/BlendingAdditive");
        blendingSubtractiveShader = Shader.Find("Brivane/BlendingSubtractive");
        blendingAlphaShader = Shader.Find("Brivane/BlendingAlpha");
        blendingNoTextureAlphaShader = Shader.Find("Brivane/BlendingNoTextureAlpha");
        blendingNoTextureAdditiveShader = Shader.Find("Brivane/BlendingNoTextureAdditive");
        if (maxQuadCount > 0) triangleIndices = DynamicMesh.QuadIndices(maxQuadCount + MostCutQuads, QuadPattern);
    }

    /// <summary>Takes the camera and works out how the virtual screen lies in its view.</summary>
    public void SetCamera(Camera? cam, CameraType type)
    {
        renderCamera = cam;
        cameraType = type;
        if (cam is not { Orthographic: true })
        {
            universeToCameraCoordMatrix = Matrix4x4.Identity;
            return;
        }
        screenSize = new Vector2(cam.OrthographicSize * cam.Aspect, cam.OrthographicSize);
        universeToCameraCoordMatrix = ScreenToWorld(screenSize * AndroidTVOverscan);
        universeToCameraCoordMatrixNoOverscan = ScreenToWorld(screenSize);
        Matrix4x4.Invert(universeToCameraCoordMatrix, out var worldToScreen);
        NoOverscantoOverscan = universeToCameraCoordMatrixNoOverscan * worldToScreen;
    }

    /// <summary>Registers an atlas with its textures.</summary>
    /// <returns>The number of its first sprite; the others follow.</returns>
    public int AddInfo(SPRSpriteInfo[] sprs, Texture[] textures)
    {
        int first = RebuildDrawDataArray(drawData.Length + sprs.Length);
        for (int i = 0; i < sprs.Length; i++)
        {
            drawData[first + i].sprInfo = sprs[i];
            drawData[first + i].Outline = OutlineOf(textures[sprs[i].textureIndex], sprs[i].startUV, sprs[i].endUV);
        }
        RebuildMeshLists(textures);
        return first;
    }

    /// <summary>Registers a picture with its texture.</summary>
    /// <returns>Its number.</returns>
    public int AddInfo(SCRTextureFile scr, Texture[] textures)
    {
        int added = RebuildDrawDataArray(drawData.Length + 1);
        drawData[added].scrInfo = scr;
        drawData[added].Outline = OutlineOf(textures[0], new Vector2(scr.minUV.X, scr.maxUV.Y), new Vector2(scr.maxUV.X, scr.minUV.Y));
        RebuildMeshLists(textures);
        return added;
    }

    /// <summary>Registers the untextured entry that boxes are drawn with.</summary>
    /// <returns>Its number.</returns>
    public int AddInfo()
    {
        drawBoxDataIdx = RebuildDrawDataArray(drawData.Length + 1);
        RebuildMeshLists([null]);
        return drawBoxDataIdx;
    }

    public void SetRenderingParametersIndex(int index) => renderParamsIdx = index;

    /// <summary>Draws an entry from another texture that is laid out alike.</summary>
    public void ChangeTexture(int entry, Texture texture)
    {
        // It is painted differently.
        for (int i = 0; i < drawData.Length; i++)
        {
            if (drawData[i].meshIndex == drawData[entry].meshIndex) drawData[i].Outline = null;
        }
        for (int list = 0; list < meshList.Length; list++)
        {
            ref var mesh = ref meshList[list][drawData[entry].meshIndex];
            if (mesh.texture == texture || mesh.material == null) continue;
            mesh.texture = texture;
            mesh.material.MainTexture = texture;
        }
    }

    /// <summary>Reads the camera's pose again for sprites in the world that are inserted after it has moved.</summary>
    public void PreUpdateCachedMatrix()
    {
        if (cameraType is CameraType.CameraType3DUniverseSpace or CameraType.CameraType3DCameraSpace) CacheCamera();
    }

    /// <summary>Moves a point of the virtual screen to where it would be if the screen were not shrunk.</summary>
    public void FromNormalToOverscan(ref Vector3 input) => input = Vector3.Transform(input, NoOverscantoOverscan);

    /// <summary>The sprite's pivot, width and height.</summary>
    public void GetSpriteInfoSize(ref Vector4 data, int spr)
    {
        ref readonly var sprite = ref drawData[spr].sprInfo;
        data = new Vector4(sprite.referencePixel, sprite.width, sprite.height);
    }

    /// <summary>Uploads the meshes that changed and has them drawn.</summary>
    public void DrawLists()
    {
        if (renderCamera is { IsAlive: true })
        {
            // What was inserted before a cut keeps its place in the world, or it would flash up somewhere else.
            bool isCut = Vector3.DistanceSquared(renderCamera.Object.Position, cachedCameraPos) > CutFrom * CutFrom;
            if (cameraType == CameraType.CameraType3DUniverseSpace)
                universeToCameraCoordMatrix = isCut ? cachedCameraPose : renderCamera.Object.LocalToWorld;
            else if (cameraType == CameraType.CameraType3DCameraSpace)
                universeToCameraCoordMatrix.Translation = renderCamera.Object.Position + RelCameraPosOffset;
        }
        for (int list = 0; list < meshList.Length; list++)
        {
            var meshes = meshList[list];
            for (int i = 0; i < meshes.Length; i++) DrawMesh(ref meshes[i]);
        }
        DrawTexts();
    }

    /// <summary>Gives up the materials; the renderer draws nothing any more.</summary>
    public void Release()
    {
        foreach (var meshes in meshList)
        {
            for (int i = 0; i < meshes.Length; i++)
            {
                meshes[i].material = null;
                meshes[i].texture = null;
            }
        }
    }

    /// <summary>Forgets all quads and texts that have not been drawn, those of lists that keep theirs included.</summary>
    public void DropQueued()
    {
        foreach (var meshes in meshList)
        {
            for (int i = 0; i < meshes.Length; i++)
            {
                meshes[i].currFrameQuadIndex = meshes[i].cutVertices = 0;
                meshes[i].prevFrameQuadIndex = meshes[i].usedVertices;
            }
        }
        ClearUnusedPortion(force: true);
        MarkMeshesAsCompletelyUnused(force: true);
        CurrentFontRecord = 0;
    }

    protected override void Awake()
    {
        renderCamera = Object.GetComponent<Camera>();
        CacheCamera();
    }

    protected override void LateStep()
    {
        ClearUnusedPortion(force: false);
        if (updateCameraAfterFrames > 0 && --updateCameraAfterFrames == 0) SetCamera(renderCamera, cameraType);
        DrawLists();
        MarkMeshesAsCompletelyUnused(force: false);
        CacheCamera();
        puffs.Settle(RenderSettings.IsFullLook ? MostPuffs : MostPuffsPlain);
        flashes.Settle(RenderSettings.IsFullLook ? float.PositiveInfinity : MostFlashesPlain);
    }

    protected override void OnDestroy() => FreeMeshes();

    /// <summary>Reserves the next quad of a mesh of the current list.</summary>
    /// <returns>Its first vertex, or -1 when the mesh is full.</returns>
    protected int GetVertexIndex(int meshIdx)
    {
        ref var mesh = ref meshList[renderParamsIdx][meshIdx];
        int vertex = mesh.currFrameQuadIndex;
        if (vertex - mesh.cutVertices >= maxVertexCount) return -1;
        mesh.currFrameQuadIndex = vertex + 4;
        mesh.Wrote(vertex);
        return vertex;
    }

    /// <summary>The mesh that a sprite fills in the current list.</summary>
    protected int MeshIndexOf(int spriteIndex)
    {
        if ((uint)spriteIndex >= (uint)drawData.Length) throw NoSprite(spriteIndex);
        ref readonly var entry = ref drawData[spriteIndex];
        return entry.meshIndex + entry.sprInfo.textureIndex;
    }

    private InvalidOperationException NoSprite(int index) =>
        new($"This renderer has no sprite {index}: only {drawData.Length} were added to it.");

    protected ref MeshListMesh CurrentMesh(int meshIdx) => ref meshList[renderParamsIdx][meshIdx];

    /// <summary>From pixels of the virtual screen to the rectangle that an orthographic camera sees around the origin.</summary>
    private Matrix4x4 ScreenToWorld(Vector2 halfSize)
    {
        var scale = Matrix4x4.CreateScale(
            2 * halfSize.X / PROJECTION_SCREEN_SIZE_WIDTH, -2 * halfSize.Y / PROJECTION_SCREEN_SIZE_HEIGHT, 1);
        return scale * Matrix4x4.CreateFromQuaternion(identityQuaternion) * Matrix4x4.CreateTranslation(-halfSize.X, halfSize.Y, 0);
    }

    /// <summary>Makes room for more entries, all of them with the next free mesh.</summary>
    /// <returns>The first new one.</returns>
    private int RebuildDrawDataArray(int resizeTo)
    {
        int first = drawData.Length;
        Array.Resize(ref drawData, resizeTo);
        for (int i = first; i < resizeTo; i++) drawData[i].meshIndex = MeshCount;
        return first;
    }

    private void RebuildMeshLists(Texture?[] textureArray)
    {
        for (int list = 0; list < meshList.Length; list++)
        {
            int first = meshList[list].Length;
            Array.Resize(ref meshList[list], first + textureArray.Length);
            for (int i = 0; i < textureArray.Length; i++) meshList[list][first + i] = NewMesh(textureArray[i], renderParams[list]);
        }
    }

    private MeshListMesh NewMesh(Texture? texture, RenderingParameters list)
    {
        int more = texture?.Filled != null ? MostCutQuads * 4 : 0;
        var mesh = new DynamicMesh(maxVertexCount + more, triangleIndices) { IndexCount = 0 };
        Array.Fill(mesh.Colors, whiteColor);
        return new MeshListMesh
        {
            texture = texture,
            material = new Material(ShaderOf(list.blending), texture) { Queue = list.renderQueue },
            mesh = mesh,
            verts = mesh.Positions,
            uv = mesh.Uvs,
            colors32 = mesh.Colors,
        };
    }

    private Shader ShaderOf(Blending blending) => blending switch
    {
        Blending.None => blendingNoneShader,
        Blending.Additive => blendingAdditiveShader,
        Blending.Subtractive => blendingSubtractiveShader,
        Blending.Alpha => blendingAlphaShader,
        Blending.NoTextureAlpha => blendingNoTextureAlphaShader,
        _ => blendingNoTextureAdditiveShader,
    } ?? throw new InvalidOperationException("The sprite renderer has not been initialised.");

    /// <summary>Collapses the quads that were there in the last step and are not in this one.</summary>
    private void ClearUnusedPortion(bool force)
    {
        for (int list = 0; list < meshList.Length; list++)
        {
            if (!force && !renderParams[list].autoResetList) continue;
            var meshes = meshList[list];
            for (int i = 0; i < meshes.Length; i++)
            {
                ref var mesh = ref meshes[i];
                int unused = mesh.prevFrameQuadIndex - mesh.currFrameQuadIndex;
                if (unused <= 0) continue;
                Array.Clear(mesh.verts, mesh.currFrameQuadIndex, unused);
                Array.Clear(mesh.uv, mesh.currFrameQuadIndex, unused);
                mesh.vertexDataSet = false;
            }
        }
    }

    private void DrawMesh(ref MeshListMesh mesh)
    {
        if ((mesh.currFrameQuadIndex == 0 && mesh.trianglesSet) || mesh.material == null) return;
        if (!mesh.vertexDataSet)
        {
            if (!mesh.trianglesSet)
            {
                mesh.trianglesSet = true;
                mesh.mesh.Bounds = cameraType == CameraType.CameraType2D ? ScreenBounds : WorldBounds;
            }
            mesh.mesh.IndexCount = mesh.usedVertices / 4 * QuadPattern.Length;
            mesh.mesh.Changed();
            mesh.vertexDataSet = true;
        }
        Graphics.DrawMesh(mesh.mesh, universeToCameraCoordMatrix, mesh.material, currentLayerMask);
    }

    private void MarkMeshesAsCompletelyUnused(bool force)
    {
        for (int list = 0; list < meshList.Length; list++)
        {
            if (!force && !renderParams[list].autoResetList) continue;
            var meshes = meshList[list];
            for (int i = 0; i < meshes.Length; i++)
            {
                meshes[i].prevFrameQuadIndex = meshes[i].currFrameQuadIndex;
                meshes[i].currFrameQuadIndex = meshes[i].cutVertices = 0;
            }
        }
    }

    private void CacheCamera()
    {
        if (renderCamera is not { IsAlive: true }) return;
        cachedCameraMatrix = renderCamera.Object.WorldToLocal;
        cachedCameraPos = renderCamera.Object.Position;
        cachedCameraPose = renderCamera.Object.LocalToWorld;
    }

    private void FreeMeshes()
    {
        foreach (var meshes in meshList)
        {
            foreach (var mesh in meshes) mesh.mesh.Dispose();
        }
        meshList = [];
        FreeTexts();
    }
}
