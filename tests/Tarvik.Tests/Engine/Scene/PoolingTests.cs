/*
 * Checks what particles, trails, sounds, triggers and materials do when objects are switched off
 * and on, time slows or pauses, or several objects share a kind. Most tests add a component to the
 * one object made by the constructor, let World.Step run and compare counts with values worked out
 * from 60 steps a second. World and Clock are static, so Dispose clears the world and puts the
 * time scale back to 1.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

/// <summary>What is given out by a pool again must start afresh, in pictures and in sound.</summary>
public sealed class PoolingTests : IDisposable
{
    private readonly SceneObject thing;

    public PoolingTests()
    {
        World.Clear(survivorsToo: true);
        thing = new SceneObject("thing");
    }

    public void Dispose()
    {
        World.Clear(survivorsToo: true);
        Clock.TimeScale = 1;
    }

    private static void Step(int steps)
    {
        for (int i = 0; i < steps; i++) World.Step();
    }

    [Fact]
    public void ParticlesOfAnEffectComeInABurstAndEndWithIt()
    {
        var smoke = thing.AddComponent(
            new ParticleSystem(100, new Material(Shader.Ribbon)) { Burst = 30, Rate = 60, Duration = 0.5f, Life = 1, PlaysWhenOn = true });
        Step(1);
        // The burst of 30 and one more, as a rate of 60 a second gives one a step.
        Assert.Equal(31, smoke.Count);
        Step(29);
        // Half a second is 30 steps, so 30 + 30 have come and emission is over. None has gone yet,
        // since each lives 60 steps.
        Assert.Equal((60, false), (smoke.Count, smoke.Emitting));
        Step(90);
        // This is step 120. The last particle came by step 30 and lived 60 steps, so the system
        // has run out by itself.
        Assert.False(smoke.IsPlaying);
        smoke.Restart();
        Step(1);
        Assert.Equal(31, smoke.Count);

        thing.SetActive(false);
        thing.Position = new Vector3(0, 0, 5000);
        thing.SetActive(true);
        Step(1);
        Assert.Equal(31, smoke.Count);
        // With particles left at the origin the bounds would reach from there to 5000, and their
        // centre would lie near 2500.
        Assert.True(smoke.WorldBounds.Center.Z > 4000, "smoke of the old place came along");
    }

    /// <summary>In slow motion a missile's trail must be as long as ever, and it must shrink behind one that has stopped.</summary>
    [Theory]
    [InlineData(1, 60)]
    [InlineData(0.1f, 600)]
    public void TrailsLastInTheTimeOfTheGame(float timeScale, int steps)
    {
        var trail = thing.AddComponent(new TrailRenderer(20, new Material(Shader.Ribbon)) { Duration = 0.5f });
        Clock.TimeScale = timeScale;
        for (int i = 0; i < steps; i++)
        {
            // The thing moves 1000 per second of game time, so both cases cover 1000 in all, and
            // half a second of trail is about 500 long.
            thing.Position += new Vector3(0, 0, 1000 * Clock.StepSeconds * timeScale);
            World.Step();
        }
        Assert.InRange(Vector3.Distance(trail.Points[0], trail.Points[trail.Count - 1]), 440, 510);
        // 35 steps at full speed, or 350 at a tenth, are about 0.58 s of game time. That is more
        // than the trail's 0.5 s, so its points have aged away.
        Step((int)(35 / timeScale));
        Assert.True(trail.Count < 2);
    }

    [Fact]
    public void SoundsEndWithTheirObjectAndComeBackIfAsked()
    {
        var clip = new AudioClip("hum", new SoundData(48000, 1, 48000, SoundCoding.Pcm16, new byte[96000]));
        var hum = thing.AddComponent(new AudioSource { Clip = clip, Loop = true, PlaysWhenOn = true });
        var shout = thing.AddComponent(new AudioSource { Clip = clip });
        shout.Play();
        // The hum was never told to play: PlaysWhenOn starts it when it is added, and again when
        // its object is switched on. The shout has only its Play call, so it stays silent after
        // the object returns.
        Assert.True(hum.IsPlaying && shout.IsPlaying);
        thing.SetActive(false);
        Assert.False(hum.IsPlaying || shout.IsPlaying);
        thing.SetActive(true);
        Assert.Equal((true, false), (hum.IsPlaying, shout.IsPlaying));
    }

    [Fact]
    public void NobodyIsTouchedInAPause()
    {
        int touches = 0;
        Triggers.LetMeet(30, 31);
        foreach (int layer in new[] { 30, 31 })
        {
            var ball = new SceneObject("ball") { Layer = layer };
            ball.AddComponent(new SphereCollider());
            ball.AddComponent(new Counter { Count = () => touches++ });
        }
        World.IsPaused = true;
        Step(3);
        Assert.Equal(0, touches);
        World.IsPaused = false;
        Step(3);
        Triggers.LetMeet(30, 31, false);
        // Two balls lie in the same place and both hear a stay in each of the three steps after
        // the pause: 2 × 3 = 6.
        Assert.Equal(6, touches);
    }

    private sealed class Counter : Component
    {
        public required Action Count { get; init; }

        protected override void OnTriggerStay(Collider own, Collider other) => Count();
    }

    /// <summary>One kind pulses in the dark while its neighbours keep their colour.</summary>
    [Fact]
    public void AKindOfObjectSharesItsMaterialsWithNoOther()
    {
        var data = ModelData.Of("body", new MeshData([default, default, default], [0, 1, 2], [new SubMesh(0, 3, SurfaceKind.Solid)]));
        // The second node hangs below the first, which is why Parts finds its renderer at
        // Children[0]. Its name "flame left" is matched by the set's entry "flame"; the body falls
        // back to the set's own material.
        var model = new Model("rock", data with { Nodes = [.. data.Nodes, data.Nodes[0] with { Name = "flame left", Parent = 0 }] });
        var crystals = new MaterialSet("crystal", Shader.LitedDiffuseGlow).With("flame", "EngineFlame", Shader.FlatColorAdd);
        Renderer[] Parts(SceneObject of) => [of.GetComponent<MeshRenderer>()!, of.Children[0].GetComponent<MeshRenderer>()!];
        var (first, second, rock) = (Parts(crystals.PutOn(model.Instantiate())), Parts(crystals.PutOn(model.Instantiate())), Parts(model.Instantiate()));
        // The colour is changed after all three objects were made, so the second can only turn
        // black by sharing the material. The bare model keeps its white.
        first[0].SharedMaterials[0].Color = Color.Black;
        Assert.Equal((Color.Black, Color.White), (second[0].Material.Color, rock[0].Material.Color));
        Assert.Equal(("crystal", "EngineFlame"), (second[0].Material.Name, second[1].Material.Name));
    }

    /// <summary>What fades away must be drawn after the things that show through it.</summary>
    [Fact]
    public void TheQueueFollowsTheShaderUnlessItWasSet()
    {
        var body = new Material(Shader.LitedDiffuse);
        var placed = new Material(Shader.LitedDiffuse) { Queue = 2050 };
        body.Shader = placed.Shader = Shader.LitedDiffuseColorBlend;
        // A queue set by hand outlives the change of shader, while the other takes the new
        // shader's queue.
        Assert.Equal((Shader.LitedDiffuseColorBlend.Queue, 2050), (body.Queue, placed.Queue));
    }
}
