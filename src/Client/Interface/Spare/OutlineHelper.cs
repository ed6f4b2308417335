using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Says which renderers of a thing are outlined, so that not all below it are.</summary>
public sealed class OutlineHelper : Component
{
    public Renderer[] Renderers { get; set; } = [];

    public SceneObject[] RootsToLookForRenderers { get; set; } = [];

    public void FindRenderers(List<Renderer> found)
    {
        foreach (var renderer in Renderers)
        {
            if (renderer.Alive() && renderer.IsRunning)
                found.Add(renderer);
        }
        foreach (var root in RootsToLookForRenderers)
        {
            if (root.Alive() && root.ActiveInTree)
                root.Down(found);
        }
    }
}
