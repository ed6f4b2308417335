/*
 * Turns a kind of machine into its rig, its mesh and the rust texture that can cover it. Machine
 * asks MachineRig for the rig of the same kind, lets that kind's builder add parts to a body on
 * it, and then lays texture coordinates over the finished vertices. The two switches must agree,
 * since the builders look up bones by name and take their joints' places from the rig.
 */
using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>Rigs and meshes of machines. The two that walk upright have a person's bones and play a person's clips.</summary>
public static class MachineRecipes
{
    /// <summary>Metres after which the patches of rust repeat.</summary>
    private const float RustSize = 1.6f;

    /// <summary>
    /// Benchmark and AbsoluteZero fall through to the biped. So does a new kind without a line of
    /// its own, whose builder must then use a biped's bones.
    /// </summary>
    [Recipe("rig/machine")]
    public static Rig MachineRig(MachineKind kind) => kind switch
    {
        MachineKind.Tripod => SurveyMachines.TripodChassis.ToRig(),
        MachineKind.Drone or MachineKind.Courier => SurveyMachines.DroneChassis.ToRig(),
        MachineKind.Crawler => SurveyMachines.CrawlerChassis.ToRig(),
        MachineKind.Sentry => SurveyMachines.SentryChassis.ToRig(),
        MachineKind.Glass => WeatherMachines.GlassChassis.ToRig(),
        MachineKind.Hailer => WeatherMachines.HailerChassis.ToRig(),
        MachineKind.Semaphore => WeatherMachines.SemaphoreChassis.ToRig(),
        MachineKind.Camera => WeatherMachines.CameraChassis.ToRig(),
        MachineKind.Heliograph => Bosses.HeliographChassis.ToRig(),
        MachineKind.LightningGauge => Bosses.GaugeChassis.ToRig(),
        MachineKind.Barometer => Barometer.ToRig(),
        _ => RigRecipes.Biped(height: 3, build: 2.1f, head: 0.8f),
    };

    /// <param name="expression">Only the barometer has a face.</param>
    [Recipe("mesh/machine")]
    public static Mesh Machine(MachineKind kind, Expression expression = Expression.Neutral)
    {
        // The last case is the barometer's, wrapped in a lambda that carries the expression so
        // that it fits the same delegate as the others.
        Action<BodyShape> build = kind switch
        {
            MachineKind.Tripod => SurveyMachines.Tripod,
            MachineKind.Drone => SurveyMachines.Drone,
            MachineKind.Courier => SurveyMachines.Courier,
            MachineKind.Crawler => SurveyMachines.Crawler,
            MachineKind.Sentry => SurveyMachines.Sentry,
            MachineKind.Glass => WeatherMachines.Glass,
            MachineKind.Hailer => WeatherMachines.Hailer,
            MachineKind.Semaphore => WeatherMachines.Semaphore,
            MachineKind.Camera => WeatherMachines.Camera,
            MachineKind.Benchmark => Bosses.Benchmark,
            MachineKind.Heliograph => Bosses.Heliograph,
            MachineKind.LightningGauge => Bosses.LightningGauge,
            MachineKind.AbsoluteZero => Bosses.AbsoluteZero,
            _ => body => Barometer.Build(body, expression),
        };
        var shape = new BodyShape(MachineRig(kind));
        build(shape);
        // Coordinates come from resting positions in metres, so this waits until all parts are in
        // place. The loop takes vertices by reference, as changes to copies would be lost. One
        // metre along z shifts U by 0.6 / 1.6 = 0.375.
        var mesh = shape.ToMesh();

        // From a slant, so that no upright or level face gets streaks.
        foreach (ref var vertex in mesh.Vertices.AsSpan())
            vertex.Uv = (new Vector2(vertex.Position.X, vertex.Position.Y) + new Vector2(0.6f, 0.45f) * vertex.Position.Z) / RustSize;
        return mesh;
    }

    /// <summary>White with patches, for machines that have stood out for too long.</summary>
    [Recipe("tex/rust")]
    public static Texture Rust()
    {
        var texture = NoiseTexture.Make(seed: 7, size: 64, layers: 2);
        var rust = new Color(0.72f, 0.42f, 0.26f);
        for (var i = 0; i < texture.Width * texture.Height; i++)
        {
            var (x, y) = (i % texture.Width, i / texture.Width);
            // Noise up to 0.38 stays white and from 0.42 is full rust; 0.4 gives an even mix. The
            // narrow ramp makes patches with firm edges. Each pixel is read just before it is
            // overwritten, so one texture is enough.
            texture[x, y] = Color.Lerp(Color.White, rust, Math.Clamp((texture[x, y].R - 0.38f) * 25, 0, 1));
        }

        return texture;
    }
}
