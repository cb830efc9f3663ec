/*
 * Checks that the effects of StructManager take a place in a pool of 256, live for a fixed number
 * of Process calls and then give the place back. Nothing moves by itself here: each test inserts
 * effects, calls Process as often as it wants frames to pass, and reads Nb_Struct_Used. Lights
 * also borrow a lamp from GameController.DynamicObject, which must be switched off when they end.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class EffectTests
{
    private readonly StructManager effects;

    public EffectTests()
    {
        // The manager is fetched after the scene is opened, and xUnit builds this class anew for
        // each case, so no test sees the effects of another.
        ActorScene.Open();
        effects = GameController.myStructManager;
    }

    [Fact]
    public void FullPoolDropsWhatComesAndTakesTheNextOnceAPlaceIsFree()
    {
        // One more than fits, so the last is dropped. Number 100 gets a life of 1 instead of 40
        // and is the one gone after four frames.
        for (int i = 0; i < 257; i++) effects.insert_impact(Vector3.Zero, 39, i == 100 ? 1 : 40, 1, false);
        Assert.Equal(256, effects.Nb_Struct_Used);
        Assert.Equal(-1, Stream());
        for (int i = 0; i < 4; i++) effects.Process();
        Assert.Equal(255, effects.Nb_Struct_Used);
        Assert.Equal(100, Stream());
        Assert.Equal(-1, Stream());
        // Killing -1, the answer of a full pool, must do no harm, so callers may pass on what they
        // got.
        effects.KillParticule(-1);
        effects.KillParticule(100);
        effects.Process();
        Assert.Equal(255, effects.Nb_Struct_Used);
        effects.FreeAll();
        Assert.Equal(0, effects.Nb_Struct_Used);
    }

    [Theory]
    [InlineData("impact", 12)]
    [InlineData("explosion", 53)]
    [InlineData("piece in the air", 60)]
    [InlineData("piece on the ground", 120)]
    public void EveryEffectEndsInItsFrame(string kind, int frame)
    {
        var part = new SceneObject("part").AddComponent(new MeshRenderer(new Mesh(DebrisTests.Bar)));
        var material = new Material(Shader.Lit);
        if (kind == "impact") effects.insert_impact(Vector3.Zero, 43, 3, 1, true);
        else if (kind == "explosion") effects.insert_explosion2(Vector3.Zero, 1);
        else
        {
            effects.insert_objet_explode(
                Vector3.Zero, Quaternion.Identity, part, material, Vector3.UnitX, 10, kind.EndsWith("ground"), new Color(1, 0, 0));
        }
        // Both sides of the limit are checked: an impact still holds its place after 11 calls and
        // loses it in the twelfth.
        for (int i = 1; i < frame; i++) effects.Process();
        Assert.Equal(1, effects.Nb_Struct_Used);
        effects.Process();
        Assert.Equal(0, effects.Nb_Struct_Used);
        // Its looks were its own.
        Assert.Equal((Shader.Lit, Color.White), (material.Shader, material.Color));
    }

    [Fact]
    public void LightFadesInTwoSecondsAndGoesBackToItsPool()
    {
        GameController.IndexLight = 0;
        for (int i = 0; i < 8; i++)
        {
            var lamp = GameController.DynamicObject[i] = Templates.Instantiate("DynLightPrefab")!;
            lamp.SetActiveWithChildren(false);
        }
        // Eight lamps for nine lights: the ninth finds none and must not take a place in the pool
        // either.
        for (int i = 0; i < 9; i++) effects.insert_light(Vector3.Zero, 1, 0.5f, 0, 4, 300, 1);
        Assert.Equal(8, effects.Nb_Struct_Used);
        var light = GameController.DynamicObject[0]!.GetComponent<Light>()!;
        for (int i = 0; i < 60; i++) effects.Process();
        Assert.Equal((1, 300), (MathF.Round(light.Color.R, 2), light.Range));
        // These make 121 calls in all, by which every light has ended.
        for (int i = 0; i < 61; i++) effects.Process();
        Assert.Equal(0, effects.Nb_Struct_Used);
        Assert.False(light.Object.ActiveSelf);

        // What shines when the level ends goes out.
        effects.insert_light(Vector3.Zero, 1, 1, 1, 4, 300, 1);
        effects.FreeAll();
        Assert.False(light.Object.ActiveSelf);
    }

    private int Stream() =>
        effects.insert_particule(GameController.TheCamera, Vector3.Zero, Vector3.UnitZ, 22, 1, 1, Color.White, Color.White, 0, 0, 2, 1);
}
