using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Shows things through what hides them, but not through each other. They have to be queued anew in each frame.</summary>
public sealed class XRayRenderPass : OverlayRenderPass
{
    public List<Renderer> Renderers { get; } = [];

    /// <summary>Of those who fight the player.</summary>
    public List<Renderer> Foes { get; } = [];

    public Material? FoeMaterial { get; set; }

    [NotAuthored]
    public Renderer? MainCharacterRenderer { get; set; }

    protected override void OnStart() => Run(ForgetAfterEachFrame());

    protected override void Fill(RenderQueue queue, Material material)
    {
        foreach (var renderer in Renderers)
            Add(renderer, material);
        Add(MainCharacterRenderer, material);
        foreach (var renderer in Foes)
            Add(renderer, FoeMaterial ?? material);

        void Add(Renderer? renderer, Material shown)
        {
            if (!renderer.Alive() || !renderer.IsRunning)
                return;
            renderer.IsLastOfSolid = true;
            queue.Add(renderer, shown);
        }
    }

    // Also without a picture, or the list would grow for ever.
    private IEnumerator ForgetAfterEachFrame()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            Renderers.Clear();
            Foes.Clear();
            MainCharacterRenderer = null;
        }
    }
}
