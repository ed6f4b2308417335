/*
 * Shows the clouds only above low quality, applying this once in Init and again on each change.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Weak computers show the world map without clouds.</summary>
public sealed class QualitySetterGlobalMap : QualitySetter
{
    [Authored] private SceneObject _clouds;

    public override void Init(GameManager manager)
    {
        base.Init(manager);
        OnQualityChangedHandler();
    }

    /// <summary>
    /// With no QualityManager the comparison with null is false, so the clouds are hidden.
    /// </summary>
    protected override void OnQualityChangedHandler() => _clouds.SetActive(QualityManager?.CurrentQualityType > QualityType.Low);
}
