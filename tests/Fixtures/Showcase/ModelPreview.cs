/*
 * The first `Show` builds a small studio with turntable, model, camera and lamp; later ones only
 * change the mesh and move the camera to suit it. The studio isn't a child of this object, so it
 * is switched on and off and destroyed by hand along with it. The camera draws into a texture that
 * the picture shows, and each update turns the model and fits the texture to the picture.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

/// <summary>Shows a turning model in an image, through a camera of its own that sees only the layer "UI3d".</summary>
public sealed class ModelPreview : Component
{
    private const float DegreesPerSecond = 35;

    [Authored] private RawImage _picture;

    private SceneObject? _studio;
    private MeshRenderer? _model;
    private Camera? _camera;

    public void Show(string mesh)
    {
        BuildStudio();
        _model!.Mesh = Stage.Assets.Load<Mesh>(mesh);
        // Without a mesh there is no box to measure, and the camera stays where it was.
        if (_model.Mesh is not { Bounds: var box })
            return;
        var reach = box.Size.Length();
        // The middle of the box comes to lie on the turntable's axis, so the model spins on the
        // spot instead of circling.
        _model.Transform.LocalPosition = -box.Center;
        // The distance grows with the box's diagonal: a box of 2 by 1 by 2 has a diagonal of 3,
        // which puts the camera 1.2 up and 5.4 back.
        _camera!.Transform.LocalPosition = new Vector3(0, reach * 0.4f, -reach * 1.8f);
        _camera.Transform.LookAt(_studio!.Transform.Position);
    }

    protected override void OnEnable() => _studio?.SetActive(true);

    protected override void OnDisable() => _studio?.SetActive(false);

    protected override void OnUpdate()
    {
        if (_model is null)
            return;
        var holder = _model.Transform.Parent!;
        // A full turn takes a little over ten seconds, whatever the frame rate.
        holder.LocalEuler += new Vector3(0, DegreesPerSecond * Stage.Time.Delta, 0);
        FitTexture();
    }

    protected override void OnDestroy() => _studio?.Destroy();

    private void BuildStudio()
    {
        if (_studio is not null)
            return;
        // Far below the world, so that neither its lamps nor its shadows reach it.
        _studio = new SceneObject(Stage, "Preview") { Layer = Layers.Find("UI3d") };
        _studio.Transform.LocalPosition = new Vector3(0, -500, 0);
        var holder = new SceneObject(Stage, "Turntable", _studio);
        _model = new SceneObject(Stage, "Model", holder) { Layer = _studio.Layer }.Add<MeshRenderer>();
        _camera = new SceneObject(Stage, "Camera", _studio).Add<Camera>(camera =>
        {
            camera.Mask = Layers.Mask("UI3d");
            camera.Clear = CameraClear.Color;
            camera.Background = Color.Clear;
            camera.FieldOfView = 32;
            camera.SeesFog = camera.SeesShadows = false;
            // The size is only a start; `FitTexture` replaces it once the picture has an area.
            camera.Target = new RenderTexture(64, 64);
        });
        var lamp = new SceneObject(Stage, "Lamp", _studio).Add<PointLight>(light => (light.Range, light.Intensity) = (12, 2));
        lamp.Transform.LocalPosition = new Vector3(-2, 3, -3);
        _picture.Texture = _camera.Target;
        FitTexture();
    }

    private void FitTexture()
    {
        var size = Vector2.Round(_picture.Rect.ScreenArea().Size, MidpointRounding.ToEven);
        // A picture that rounds to zero pixels in either direction leaves the texture at its
        // former size.
        if (size.X >= 1 && size.Y >= 1)
            _camera!.Target!.Resize((int)size.X, (int)size.Y);
    }
}
