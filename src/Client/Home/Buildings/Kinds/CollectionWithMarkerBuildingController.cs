using System.Collections;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A site that the minimap shows for as long as the player can bring something to it.</summary>
public sealed class CollectionWithMarkerBuildingController : CollectionBuildingController
{
    private const string MinimapIcon = "minimap/icon(icon=icon/hammer)";

    /// <summary>A template without one gets the common one.</summary>
    [Authored] private SceneObject? _minimapIcon;

    protected override void OnAttach()
    {
        base.OnAttach();
        _minimapIcon ??= Stage.Assets.Load<MinimapSpriteRendererController>(MinimapIcon)?.Copy(Owner).Owner;
        Run(UpdateIcon());
    }

    // The check ends whenever the view is switched off.
    protected override void OnEnable()
    {
        base.OnEnable();
        if (IsAttached)
            Run(UpdateIcon());
    }

    protected override void OnDispose() => _minimapIcon?.SetActive(false);

    private IEnumerator UpdateIcon()
    {
        while (!IsCompleted)
        {
            _minimapIcon?.SetActive(CheckUse());
            yield return Wait.Seconds(1);
        }

        _minimapIcon?.SetActive(false);
    }
}
