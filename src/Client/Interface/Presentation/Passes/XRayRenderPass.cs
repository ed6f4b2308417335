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

    [NotAuthored]
    public Renderer? MainCharacterRenderer { get; set; }

    protected override void OnStart() => Run(ForgetAfterEachFrame());

    protected override void Fill(RenderQueue queue, Material material)
    {
        foreach (var renderer in Renderers)
            Add(renderer);
        Add(MainCharacterRenderer);

        void Add(Renderer? renderer)
        {
            if (!renderer.Alive() || !renderer.IsRunning)
                return;
            renderer.IsLastOfSolid = true;
            queue.Add(renderer, material);
        }
    }

    // Also without a picture, or the list would grow for ever.
    private IEnumerator ForgetAfterEachFrame()
    {
        while (true)
        {
            yield return Wait.FrameEnd;
            Renderers.Clear();
            MainCharacterRenderer = null;
        }
    }
}
