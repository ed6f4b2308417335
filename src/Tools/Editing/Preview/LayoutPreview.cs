using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Shared.Diagnostics;
using Murvel.Tools.Plans;

namespace Murvel.Tools.Editing;

/// <summary>The plan of what the nodes make, as the ground of the scene, and the models on it. After each change it is made anew, meanwhile.</summary>
public sealed class LayoutPreview : Component
{
    private const int PixelsPerMetre = 5;

    /// <summary>Metres.</summary>
    private const float EyeHeight = 1.7f;

    /// <summary>What the generator says while it is at work; after that it can be read.</summary>
    private readonly List<string> _complaints = [];

    private Task<LocationPlan>? _making;
    private int _version = -1;
    private SceneObject? _ground;
    private SceneObject? _models;

    public int Seed { get; set; } = 1;

    /// <summary>What is shown; null before the first.</summary>
    public LocationGenContext? Layout { get; private set; }

    /// <summary>It shows the nodes as they are now.</summary>
    public bool IsCurrent => _making is null && EditorWindow.Of(Stage)?.Editor.Version == _version;

    protected override void OnUpdate()
    {
        if (EditorWindow.Of(Stage) is not { } window)
            return;

        if (_making is { IsCompleted: true } made)
        {
            _making = null;
            Show(made, window);
        }

        _models?.SetActive(EditorServices.Of(Stage).GizmosSettings.GeneratedItems);
        if (_making is not null || window.Editor.Version == _version)
            return;

        _version = window.Editor.Version;
        try
        {
            var (location, references, seed) = (window.Editor.Lay(), window.Editor.References, Seed);
            _complaints.Clear();
            _making = Task.Run(() =>
            {
                using (GameLog.Listen(Hear))
                    return LocationPlan.Generate(location, references, seed, PixelsPerMetre);
            });
        }
        catch (Exception error) when (error is FormatException or KeyNotFoundException or InvalidCastException or ArgumentException)
        {
            window.Tell(error.Message, isError: true);
        }
    }

    private void LookAt(Bounds things, float breadth) =>
        Stage.Rendering.Cameras[0].Get<SceneViewCamera>()!.Show(things.Center, Math.Max(breadth, Math.Max(things.Size.X, things.Size.Z)));

    /// <summary>What can't be laid out leaves the last plan as it is.</summary>
    private void Show(Task<LocationPlan> made, EditorWindow window)
    {
        if (made.Exception is { } failure)
        {
            window.Tell(failure.InnerException!.Message, isError: true);
            return;
        }

        var (plan, size) = (made.Result, made.Result.Layout.LocationInfo.ChunksGrid.Size3);
        Layout = plan.Layout;
        if (_ground is null)
            LookAt(Bounds.Of([.. plan.Layout.Result.ItemsList.Select(static item => item.Postion)]), window.Editor.Root.Footprint.X);
        _ground ??= MakeGround();
        _models ??= new SceneObject(Stage, "models", Owner);
        var renderer = _ground.Get<MeshRenderer>() ?? _ground.Add<MeshRenderer>(ground => ground.Mesh = Stage.Assets.Load<Mesh>("mesh/square"));
        renderer.Material = MaterialRecipes.Lit(map: plan.Picture);
        _ground.Transform.LocalScale = new Vector3(size.X, 1, size.Z);
        LayoutModels.Show(plan.Layout.Result, window.Editor.References, _models);
        if (_complaints.Count > 0)
            window.Tell(_complaints[0], isError: true);
        else if (!window.Editor.IsSaved)
            window.Tell($"{plan.Layout.Result.ItemsList.Count} things are placed with the seed {Seed}.");
    }

    /// <summary>With a footing for the camera, which is as high as eyes are.</summary>
    private SceneObject MakeGround()
    {
        var ground = new SceneObject(Stage, "ground", Owner);
        var footing = new SceneObject(Stage, "footing", ground);
        footing.Transform.LocalPosition = new Vector3(0, EyeHeight - 0.5f, 0);
        footing.Add<BoxCollider>(static box => box.Size = Vector3.One);
        return ground;
    }

    private void Hear(LogLevel level, string text, Exception? error)
    {
        if (level == LogLevel.Info)
            return;
        Console.Error.WriteLine($"{level}: {text}");
        _complaints.Add(text);
    }
}
