using System.Numerics;
using Murvel.Client.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A small stage far below the world, which a window shows in an image. Only its own camera sees it.</summary>
public abstract class UI3DSceneBase : ControllerBase
{
    /// <summary>Metres between two stages that are open at once; more than their cameras see.</summary>
    private const float Spacing = 100;

    [Authored] private Camera _camera;

    /// <summary>Room around a framed model, as a share of its size.</summary>
    [Authored] private float _margin = 0.12f;

    /// <summary>Of a framed model's box that has to fit into the picture; less than 1 for those that are rounder than their boxes.</summary>
    [Authored] private float _breadth = 1;

    private RenderTextureImage? _image;

    /// <summary>The framed model, its box beside its own place, and the picture's aspect that it was framed for.</summary>
    private (SceneObject Model, Vector3 Center, Vector3 Size, float Aspect)? _framed;

    public Camera Camera => _camera;

    public int Ui3dLayerIndex => Layers.Find("UI3d");

    protected GameManager Manager { get; private set; } = null!;

    /// <summary>Makes a stage, hidden, that draws into the image. The caller disposes it.</summary>
    /// <param name="address">"previews/Model", "previews/Character", or a template that extends one of them.</param>
    public static T Create<T>(GameManager manager, string address, RenderTextureImage image) where T : UI3DSceneBase
    {
        var scene = manager.AssetManager.Instantiate<T>(address, manager.Owner)
            ?? throw new InvalidOperationException($"'{address}' is no {typeof(T).Name}.");
        (scene.Manager, scene._image) = (manager, image);
        image.Init(scene.Camera, manager.QualityManager);
        scene.Hide();
        return scene;
    }

    public void Show()
    {
        if (!Owner.ActiveSelf)
            Transform.LocalPosition = Transform.LocalPosition with { X = Spacing * Stage.Rendering.Cameras.Count };
        Stage.Ui.RebuildAll();
        _image?.TryCreateRenderTexture();
        Owner.SetActive(true);
    }

    public void Hide()
    {
        Owner.SetActive(false);
        _image?.TryDisposeRenderTexture();
    }

    public virtual void Dispose()
    {
        Owner.SetActive(false);
        _image?.Dispose();
        Owner.Destroy();
    }

    /// <summary>Lets the stage's camera, and no other, see all below an object. Call it again when parts were added.</summary>
    public void MoveToLayer(SceneObject model)
    {
        model.Layer = Ui3dLayerIndex;
        foreach (var child in model.Children)
            MoveToLayer(child);
    }

    /// <summary>Moves the model before the camera, which stays, until it fills the picture, however it is turned.</summary>
    public void Frame(SceneObject model)
    {
        // Those of skinned ones have room for limbs that reach out, which would make the model small.
        var boxes = model.Down<Renderer>().FindAll(static renderer => renderer is MeshRenderer or SkinnedRenderer)
            .ConvertAll(static renderer => renderer is SkinnedRenderer { Mesh: { } mesh } ? mesh.Bounds.Moved(renderer.Transform.World) : renderer.Bounds);
        if (boxes.Count == 0)
            return;
        var all = Bounds.Of([.. boxes.SelectMany(static box => (Vector3[])[box.Min, box.Max])]);
        Place(model, all.Center - model.Transform.Position, all.Size);
    }

    protected virtual void OnFramed(Vector3 center, Vector3 size)
    {
    }

    /// <summary>A window may get its size only after it has shown its model.</summary>
    protected override void OnLateUpdate()
    {
        if (_framed is { } framed && framed.Aspect != _camera.Aspect && framed.Model.Alive())
            Place(framed.Model, framed.Center, framed.Size);
    }

    private void Place(SceneObject model, Vector3 center, Vector3 size)
    {
        _framed = (model, center, size, _camera.Aspect);
        var breadth = Math.Max(size.X, size.Z);
        var half = Math.Max(size.Y, _breadth * breadth / Math.Min(1, _camera.Aspect)) / 2 * (1 + _margin);
        var distance = half / MathF.Tan(float.DegreesToRadians(_camera.FieldOfView / 2)) + breadth / 2;
        var place = _camera.Transform.Position + _camera.Transform.Forward * distance;
        model.Transform.Position = place - center;
        OnFramed(place, size);
    }

    /// <summary>None when there is no such template.</summary>
    protected SceneObject? Spawn(string address, SceneObject placer)
    {
        var model = Manager.AssetManager.Load<SceneObject>(address)?.Copy(placer);
        if (model is not null)
            MoveToLayer(model);
        return model;
    }
}
