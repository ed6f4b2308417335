using Murvel.Platform.Rendering;

namespace Murvel.Client.Presentation.Passes;

/// <summary>Says which renderers of a thing are outlined, so that not all below it are.</summary>
public sealed class OutlineHelper : Component
{
    public Renderer[] Renderers { get; set; } = [];

    public SceneObject[] RootsToLookForRenderers { get; set; } = [];

    public IEnumerable<Renderer> FindRenderers() => Renderers.Where(static renderer => renderer.Alive() && renderer.IsRunning)
        .Concat(RootsToLookForRenderers.Where(static root => root.Alive() && root.ActiveInTree)
            .SelectMany(static root => root.Down<Renderer>()));
}
