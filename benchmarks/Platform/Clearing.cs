/*
 * Puts the same scene on whatever stage it is given and hands back the camera that looks at it.
 * Build lays the ground, sets four props by hand, scatters 250 more meshes around them and ends
 * with the sun and the camera. Each mesh goes through Put, which returns the renderer so that the
 * caller can still change it.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;

namespace Murvel.Benchmarks.Platform;

/// <summary>A forest clearing of some 250 meshes under a sun with shadows.</summary>
internal static class Clearing
{
    private static readonly string[] Things =
    [
        "mesh/tree(seed=1)", "mesh/tree(seed=2)", "mesh/pine(seed=1)", "mesh/pine(seed=2)", "mesh/birch(seed=1)", "mesh/rock(seed=1)", "mesh/rocks(seed=2)", "mesh/bush(seed=1)",
    ];

    public static Camera Build(Stage stage)
    {
        // The seed is constant, so repeated runs draw the same numbers. One more draw in the loop
        // would shift each placement after it.
        var random = new Random(1);
        Put(stage, "mesh/clearing", Vector3.Zero).Material = stage.Assets.Load<Material>("mat/terrain");
        Put(stage, "mesh/hut", new Vector3(-5, 0, 5));
        Put(stage, "mesh/campfire", new Vector3(1, 0, 0));
        Put(stage, "mesh/crate", new Vector3(-2, 0, 3));
        Put(stage, "mesh/barrel", new Vector3(-8, 0, 2));
        for (var i = 0; i < 250; i++)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            // From 9 up to just under 29, which keeps the middle free for the campfire and the
            // hut.
            var away = 9 + 20 * random.NextSingle();
            Put(stage, Things[random.Next(Things.Length)], new Vector3(sin * away, Grounds.HeightOf(0, sin * away, cos * away), cos * away));
        }
        var sun = new SceneObject(stage, "sun");
        sun.Transform.LocalEuler = new Vector3(44, -50, 0);
        sun.Add<SunLight>();
        var eye = new SceneObject(stage, "camera");
        eye.Transform.LocalPosition = new Vector3(2, 12.5f, -17);
        eye.Transform.LookAt(Vector3.Zero);
        return eye.Add<Camera>(static camera => (camera.Clear, camera.ShadowReach) = (CameraClear.Color, new ShadowReach(21, 40, 30)));
    }

    private static MeshRenderer Put(Stage stage, string mesh, Vector3 at)
    {
        var thing = new SceneObject(stage, mesh);
        thing.Transform.LocalPosition = at;
        return thing.Add<MeshRenderer>(renderer => renderer.Mesh = stage.Assets.Load<Mesh>(mesh));
    }
}
