/*
 * Works out the light for one hit of an eye ray on a triangle that the caller has already found.
 * IsCutOut, Glow and Shade all begin with At, which meets the ray with the triangle and blends its
 * vertices into a Point. Shade then reads the painted surface, directly by texture coordinates or
 * through Projected for natural layers, lets Window replace the emission of walls with panes, adds
 * sun, ambient, reflections and rim, and fades the sum into Sky with distance. The methods here
 * only read what the constructor was given, so their calls need no order.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Kit;

/// <summary>The light that a surface sends to the eye.</summary>
internal sealed class StudioShader(StudioScene scene, Look look, Vector2 fog, Vector3 eye, float sampleAngle)
{
    /// <summary>
    /// Both are used as unit directions in dot products. A zero vector in the look would become NaN
    /// here and spread into each colour that uses it.
    /// </summary>
    private readonly Vector3 sun = Vector3.Normalize(look.Sun), glowFrom = Vector3.Normalize(look.GlowDirection);

    /// <summary>A point on a surface.</summary>
    private struct Point
    {
        public Vector3 Position, Normal, Tangent, Color;
        public Vector2 Uv;
        public float Openness;
        public int Layer;
        /// <summary>
        /// The meaning depends on the layer: on natural layers Metal is how much cover may lie
        /// there, and on walls with windows Emission is the threshold that decides which panes are
        /// lit.
        /// </summary>
        public float Gloss, Metal, Emission;
        /// <summary>Log2 of the texels that fall on one sample when a tile is one unit wide.</summary>
        public float Level;
    }

    /// <summary>What a foliage card has left at a place.</summary>
    public bool IsCutOut(in StudioScene.Triangle triangle, Vector3 ray)
    {
        var point = At(triangle, ray, out _);
        // The level stops at 3 because further halving averages the mask with the gaps around it,
        // and thin leaves would drop below .42 and vanish when far away.
        return SurfaceSampler.Relief(point.Layer, point.Uv, MathF.Min(point.Level, 3)).W < .42f;
    }

    /// <summary>Jets and halos: they fade towards the silhouette, so that a plain cone looks like gas.</summary>
    public Vector3 Glow(in StudioScene.Triangle triangle, Vector3 ray, out float distance)
    {
        var point = At(triangle, ray, out distance);
        float facing = MathF.Abs(Vector3.Dot(point.Normal, Vector3.Normalize(eye - point.Position)));
        // Gloss acts as a switch for the fade: at 0 a facing of .5 leaves about .22 of the light,
        // at 1 the whole shape is evenly bright.
        float body = float.Lerp(MathF.Pow(facing, 2.2f), 1, point.Gloss);
        return point.Color * point.Color * body * point.Openness * point.Emission * 6;
    }

    /// <summary>
    /// The ray may have any length but zero. The result is linear light and can exceed 1.
    /// </summary>
    public Vector3 Shade(in StudioScene.Triangle triangle, Vector3 ray)
    {
        var point = At(triangle, ray, out float distance);
        var view = -Vector3.Normalize(ray);
        bool isFoliage = Surfaces.IsFoliage(point.Layer);
        bool isNatural = Surfaces.IsNatural(point.Layer);
        var normal = point.Normal;
        // Cards are seen from both sides, so the normal turns towards the eye, but only past -.5:
        // one that leans just slightly away stays as it is.
        if (isFoliage && Vector3.Dot(normal, view) < -.5f) normal = -normal;
        Vector4 color, relief;
        float cover = 0;
        if (isNatural) (color, relief, normal, cover) = Projected(point, normal);
        else
        {
            color = SurfaceSampler.Color(point.Layer, point.Uv, point.Level);
            relief = SurfaceSampler.Relief(point.Layer, point.Uv, point.Level);
            if (!isFoliage)
            {
                // The blended normal and the tangent of one corner need not be at right angles, so
                // the part along the normal is taken out first. Relief of .5 then means no tilt,
                // since .5 * 2 - 1 = 0.
                var tangent = Vector3.Normalize(point.Tangent - normal * Vector3.Dot(normal, point.Tangent));
                normal = Vector3.Normalize(normal + tangent * (relief.X * 2 - 1) + Vector3.Cross(normal, tangent) * (relief.Y * 2 - 1));
            }
        }
        // Foliage gets .85 because openness divides by .85 below, which makes its factor exactly
        // 1.
        float cavity = isFoliage ? .85f : relief.Z;
        var tint = new Vector3(color.X, color.Y, color.Z);
        // A painted tint of .5 is neutral: .5 * .5 * 4 = 1 leaves the vertex colour unchanged.
        // Gloss is neutral at .5 too, through its factor of 2.
        var albedo = Linear(point.Color) * tint * tint * 4;
        float gloss = Math.Clamp(point.Gloss * color.W * 2, 0, 1);
        // Natural layers keep their amount of cover in Metal, so it must not reach the reflection
        // terms below.
        float metal = isNatural || isFoliage ? 0 : point.Metal;
        float openness = point.Openness * MathF.Min(cavity / .85f, 1.1f);
        if (cover > 0)
        {
            // CoverSurface holds the layer in X, the tile's width in Y and the gloss in Z. Level
            // assumes a tile one unit wide, so a tile of 8 units lowers it by log2(8) = 3.
            var uv = new Vector2(point.Position.X, point.Position.Z) / look.CoverSurface.Y;
            var lying = SurfaceSampler.Color((int)look.CoverSurface.X, uv, point.Level - MathF.Log2(look.CoverSurface.Y));
            albedo = Vector3.Lerp(
                albedo, Linear(new Vector3(look.Cover.X, look.Cover.Y, look.Cover.Z)) * new Vector3(lying.X, lying.Y, lying.Z) * 2, cover);
            gloss = float.Lerp(gloss, look.CoverSurface.Z * lying.W * 2, cover);
        }
        if (!isNatural && !isFoliage)
        {
            // Dust gathers where little light comes.
            float dust = (1 - Field.Step(.12f, .75f, point.Openness)) * Field.Step(.25f, .6f, color.Y + .12f);
            albedo *= Vector3.Lerp(Vector3.One, new Vector3(.60f, .47f, .38f), dust);
            gloss *= 1 - dust * .4f;
        }
        var emission = Linear(point.Color) * point.Emission * point.Emission * 14;
        // Here the emission is replaced, not scaled, because the vertex value chooses panes and is
        // no strength.
        if (Surfaces.HasWindows(point.Layer)) (emission, gloss) = Window(point, relief.W, gloss);
        if (isNatural && point.Emission > 0)
        {
            // A crust over something hot: only its cracks glow.
            float crack = 1 - Field.Step(.36f, .42f, color.Y);
            emission *= crack * 1.5f + .02f;
            albedo = Vector3.Lerp(new Vector3(.035f, .03f, .035f), albedo, crack);
        }

        float facingSun = Vector3.Dot(normal, sun);
        float lit = MathF.Max(facingSun, 0);
        // The costly shadow ray is skipped for faces turned from the sun, except foliage, which
        // also takes light from behind. The start is lifted off the flat triangle so that it does
        // not block itself.
        bool isShadowed = (lit > 0 || isFoliage)
            && scene.Blockers.IsBlocked(point.Position + triangle.Normal * .02f + sun * .02f, sun, 2000);
        if (isFoliage)
        {
            // Light passes through leaves.
            float through = MathF.Pow(MathF.Max(Vector3.Dot(-view, sun), 0), 3);
            lit = .25f + .5f * MathF.Max(facingSun + .25f, 0) + .95f * through * point.Openness;
        }
        // Solid blockers take all the sun, leaves leave 35 percent. The leaf test starts 1.5 units
        // towards the sun, so that a leaf is not darkened by itself or its close neighbours.
        if (isShadowed) lit = 0;
        else if (lit > 0 && scene.Leaves.IsBlocked(point.Position + sun * 1.5f, sun, 2000)) lit *= .35f;
        lit *= triangle.Key;

        // Key takes away sunlight in full but ambient only in part: at Key 0 the sun is gone and a
        // fifth of the ambient stays.
        var ambient = Vector3.Lerp(look.AmbientDown, look.AmbientUp, normal.Y * .5f + .5f) * openness * float.Lerp(1, triangle.Key, .8f);
        var straight = Vector3.Lerp(new Vector3(.04f), albedo, metal);
        var half = Vector3.Normalize(view + sun);
        float facing = MathF.Max(Vector3.Dot(normal, view), 0);
        // Gloss 0 gives an exponent of 2, gloss 1 gives 1024. The factor (exponent + 8) * .04
        // below brightens the highlight as it narrows, so that its total light stays about even.
        float exponent = MathF.Pow(2, 1 + gloss * 9);
        float grazing = MathF.Pow(1 - facing, 5);
        // Reflection grows towards grazing angles, but only up to the gloss, so rough surfaces get
        // no shining edges.
        var fresnel = straight + (Vector3.Max(new Vector3(gloss), straight) - straight) * grazing;
        float highlight = MathF.Pow(MathF.Max(Vector3.Dot(normal, half), 0), exponent) * (exponent + 8) * .04f * lit;
        var specular = look.SunColor * highlight * (straight + new Vector3(MathF.Pow(1 - MathF.Max(Vector3.Dot(view, half), 0), 5) * .6f));
        var mirrored = Vector3.Reflect(-view, normal);
        // Rough surfaces have their reflection bent upwards: at gloss 0 a Y of -1 becomes -.25,
        // which keeps the dark ground out of it. At gloss 1 nothing changes.
        mirrored.Y = float.Lerp(mirrored.Y, MathF.Abs(mirrored.Y) * .5f, (1 - gloss) * .5f);
        var surroundings = Vector3.Lerp(ambient * 1.1f, Sky(mirrored), gloss * gloss) * fresnel * openness;

        var sum = albedo * (1 - metal) * (look.SunColor * lit + ambient) + specular + surroundings + emission;
        float edge = MathF.Pow(1 - facing, 3.5f) * (.35f + .65f * Field.Step(-.4f, .7f, normal.Y)) * openness * openness;
        sum += look.Rim * (isNatural ? .45f : 1) * edge * (new Vector3(.3f) + albedo);

        // fog.X is where the haze begins and fog.Y where it is complete, so fog.Y must be the
        // larger; equal values would divide by zero.
        float hidden = Math.Clamp((distance - fog.X) / (fog.Y - fog.X), 0, 1);
        if (hidden <= 0) return sum;
        var away = -view;
        // Y is kept above zero so that even steep downward rays fade into the sky near the horizon
        // and not into Ground. Halfway through the fog the blend is already .59, and at its end
        // exactly 1.
        return Vector3.Lerp(
            sum, Sky(Vector3.Normalize(new Vector3(away.X, MathF.Max(away.Y, 0) * .5f + .015f, away.Z))), hidden * (1.35f - .35f * hidden));
    }

    /// <summary>The sky in a direction.</summary>
    public Vector3 Sky(Vector3 direction)
    {
        float height = direction.Y;
        var color = Vector3.Lerp(look.Horizon, look.Middle, Field.Step(-.02f, .22f, height));
        color = Vector3.Lerp(color, look.Zenith, Field.Step(.10f, .75f, height));
        // The small offset keeps a look straight up from normalising a zero vector. glowFrom has
        // no such offset, so the look's glow must not point straight up or down.
        var flat = Vector2.Normalize(new Vector2(direction.X + 1e-5f, direction.Z + 1e-5f));
        float near = MathF.Max(Vector2.Dot(flat, Vector2.Normalize(new Vector2(glowFrom.X, glowFrom.Z))), 0);
        float spot = MathF.Max(Vector3.Dot(direction, glowFrom), 0);
        color += look.Glow * (MathF.Pow(near, 5) * MathF.Exp(-MathF.Abs(height - .02f) * 6) + .6f * MathF.Pow(spot, 48));
        // Ground is blended last so that it also covers the glow below the horizon.
        return Vector3.Lerp(look.Ground, color, Field.Step(-.30f, -.02f, height));
    }

    /// <summary>
    /// A cheap polynomial for the sRGB curve: .5 becomes .25 * .85 = .2125, and 0 and 1 stay fixed.
    /// </summary>
    private static Vector3 Linear(Vector3 srgb) => srgb * srgb * (srgb * .3f + new Vector3(.7f));

    private Point At(in StudioScene.Triangle triangle, Vector3 ray, out float distance)
    {
        var (weights, length) = scene.Meet(triangle, eye, ray);
        // Meet returns the length in multiples of the ray, so it is scaled to get units.
        distance = length * ray.Length();
        var (a, b, c) = (scene.Vertices[triangle.A], scene.Vertices[triangle.B], scene.Vertices[triangle.C]);
        // A sample seen at a slant covers more of the surface, but blurring for all of that would smear it.
        float slant = MathF.Max(MathF.Abs(Vector3.Dot(triangle.Normal, Vector3.Normalize(ray))), .35f);
        // A layer number cannot be blended, so corner A decides it for the whole triangle, as it
        // does for Gloss, Emission and Tangent. Metal is blended, which lets cover fade between
        // vertices. In Level, a distance of 100 with an angle of .001, slant 1 and density 1
        // covers 51.2 texels, about 5.7; the lower bound keeps the logarithm finite.
        return new Point
        {
            Position = eye + ray * length,
            Normal = Vector3.Normalize(a.Normal * weights.X + b.Normal * weights.Y + c.Normal * weights.Z),
            Tangent = a.Tangent,
            Uv = a.Uv * weights.X + b.Uv * weights.Y + c.Uv * weights.Z,
            Color = Rgb(a.Color) * weights.X + Rgb(b.Color) * weights.Y + Rgb(c.Color) * weights.Z,
            Openness = (a.Color.A * weights.X + b.Color.A * weights.Y + c.Color.A * weights.Z) / 255,
            Layer = a.Surface.R,
            Gloss = a.Surface.G / 255f,
            Metal = (a.Surface.B * weights.X + b.Surface.B * weights.Y + c.Surface.B * weights.Z) / 255,
            Emission = a.Surface.A / 255f,
            Level = MathF.Log2(MathF.Max(distance * sampleAngle / slant * triangle.TexelDensity * Surfaces.Size, 1e-6f)),
        };
    }

    private static Vector3 Rgb(Color32 c) => new Vector3(c.R, c.G, c.B) / 255;

    /// <summary>Rock, soil, bark and masonry: one texture seen from three sides, with the place's cover on what looks up.</summary>
    private (Vector4 Color, Vector4 Relief, Vector3 Normal, float Cover) Projected(in Point point, Vector3 normal)
    {
        // The weights are the sixth power of the normal, scaled to a sum of 1, which keeps the
        // blend between sides narrow: (.6, .8, 0) gives about .15 and .85.
        var weights = Vector3.Abs(normal);
        weights *= weights;
        weights = weights * weights * weights;
        weights /= weights.X + weights.Y + weights.Z;
        // Natural surfaces carry their tile's width in Uv.X; the minimum of 4 also prevents
        // division by zero.
        var place = point.Position / MathF.Max(point.Uv.X, 4);
        // Beds show on walls only; from above they are plain rock.
        int level = point.Layer == Surfaces.Strata ? Surfaces.Rock : point.Layer;
        var color = Vector4.Zero;
        var bump = Vector3.Zero;
        float cavity = 0;
        void Side(int layer, Vector2 uv, float weight, Func<Vector2, Vector3> lean)
        {
            if (weight < .01f) return;
            var relief = SurfaceSampler.Relief(layer, uv, 0);
            color += weight * SurfaceSampler.Color(layer, uv, 0);
            cavity += weight * relief.Z;
            bump += weight * lean(new Vector2(relief.X, relief.Y) * 2 - Vector2.One);
        }
        // Each lean must put the relief back on the same world axes that its uv was taken from:
        // here u is Z and v is Y.
        Side(point.Layer, new Vector2(place.Z, place.Y), weights.X, b => new Vector3(0, b.Y, b.X));
        Side(level, new Vector2(place.X, place.Z), weights.Y, b => new Vector3(b.X, 0, b.Y));
        Side(point.Layer, new Vector2(place.X, place.Y), weights.Z, b => new Vector3(b.X, b.Y, 0));
        var bumped = Vector3.Normalize(normal + bump);
        // Mostly the smooth slope decides, then the bumps, and brighter texels catch cover sooner,
        // so that its rim follows the texture.
        float lies = normal.Y * .75f + bumped.Y * .25f + (color.Y - .42f) * .8f;
        float cover = point.Metal * Field.Step(look.Cover.W - look.CoverSurface.W, look.Cover.W + look.CoverSurface.W, lies);
        return (color, new Vector4(0, 0, cavity, 0), Vector3.Normalize(normal + bump * (1 - cover * .7f)), cover);
    }

    /// <summary>Each pane draws lots for lit or dark, tint and strength.</summary>
    private static (Vector3 Emission, float Gloss) Window(in Point point, float pane, float gloss)
    {
        // These counts must match the grids in SurfacePainter, or the lots would change in the
        // middle of a pane.
        var cells = point.Layer == Surfaces.GlassWall ? new Vector2(8, 4) : new Vector2(4, 4);
        int x = (int)MathF.Floor(point.Uv.X * cells.X), y = (int)MathF.Floor(point.Uv.Y * cells.Y);
        // Six neighbouring panes on a floor share this lot, so lights come in groups. The cell
        // numbers are not wrapped, so repeats of the tile differ.
        float floor = TileNoise.Hash(y, (int)MathF.Floor(x / 6f), 91);
        bool isLit = TileNoise.Hash(x, y, 1) * .7f + floor * .3f <= point.Emission;
        gloss = float.Lerp(gloss, 1, pane);
        if (!isLit) return (Vector3.Zero, gloss);
        float tone = TileNoise.Hash(x, y, 17);
        var tint = tone > .90f ? new Vector3(.45f, .80f, 1) : Vector3.Lerp(new Vector3(1, .50f, .17f), new Vector3(1, .80f, .52f), tone);
        return (tint * pane * (.6f + 1.5f * TileNoise.Hash(x, y, 5) * TileNoise.Hash(x, y, 3)), gloss);
    }
}
