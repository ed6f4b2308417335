using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A site that the minimap shows for as long as the player can bring something to it.</summary>
// Unused: the pinned task leads to its site.
public sealed class CollectionWithMarkerBuildingController : CollectionBuildingController
{
    [Authored] private SceneObject _minimapIcon;

    protected override void OnAttach()
    {
        base.OnAttach();
        Run(UpdateIcon());
    }

    protected override void OnDispose() => _minimapIcon.SetActive(false);

    private IEnumerator UpdateIcon()
    {
        while (!IsCompleted)
        {
            _minimapIcon.SetActive(CheckUse());
            yield return Wait.Seconds(1);
        }

        _minimapIcon.SetActive(false);
    }
}
