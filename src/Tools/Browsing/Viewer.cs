using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Meshes;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Tools.Browsing;

/// <summary>
/// Puts one template on a stage so that it can be seen: interface pieces on a canvas, other things in the sun before a camera,
/// unless they bring their own. Addresses of meshes work too.
/// </summary>
internal sealed class Viewer(Stage stage)
{
    private readonly List<SceneObject> _shown = [];

    /// <summary>False when there is nothing at the address; the log says why.</summary>
    public bool Show(string address)
    {
        Clear();
        var shown = address.StartsWith("mesh/") ? ShowMesh(address) : ShowTemplate(address);
        if (shown is not null && shown.Transform is not Rect)
            Light(shown);
        return shown is not null;
    }

    public void Clear()
    {
        foreach (var thing in _shown)
            thing.DestroyNow();
        _shown.Clear();
    }

    private SceneObject? ShowMesh(string address)
    {
        if (stage.Assets.Load<Mesh>(address) is not { } mesh)
            return null;
        var shown = Add(new SceneObject(stage, address));
        shown.Add<MeshRenderer>(renderer => renderer.Mesh = mesh);
        return shown;
    }

    private SceneObject? ShowTemplate(string address)
    {
        if (stage.Assets.Load<SceneObject>(address) is not { } template)
            return null;
        if (template.Transform is not Rect || template.Get<Canvas>() is not null)
            return Add(template.Copy());
        var shown = template.Copy(Add(Canvas.Create(stage, "Canvas").Owner));
        // Windows begin hidden, and the game shows them.
        shown.SetActive(true);
        shown.Children.FirstOrDefault(static child => child.Name == "root")?.SetActive(true);
        shown.Get<UiAnimator>()?.Play("show");
        return shown;
    }

    private void Light(SceneObject shown)
    {
        if (shown.Down<SunLight>().Count == 0)
        {
            var sun = Add(new SceneObject(stage, "Sun"));
            sun.Transform.LocalEuler = new Vector3(48, 160, 0);
            sun.Add<SunLight>();
        }
        if (shown.Down<Camera>().Count > 0)
            return;
        var box = shown.Down<Renderer>().Aggregate(default(Bounds), static (all, renderer) => all.With(renderer.Bounds));
        var camera = Add(new SceneObject(stage, "Camera"));
        camera.Add<Camera>();
        camera.Add<OrbitCamera>().Frame(box);
    }

    private SceneObject Add(SceneObject thing)
    {
        _shown.Add(thing);
        return thing;
    }
}
