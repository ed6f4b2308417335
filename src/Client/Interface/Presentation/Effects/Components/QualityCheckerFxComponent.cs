/*
 * Switches the listed objects on or off by the current quality, at each spawn and optionally on
 * enabling.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Hides the costly parts of an effect below high quality.</summary>
public sealed class QualityCheckerFxComponent : FxComponent
{
    [Authored] private SceneObject[] _disableOnLowQuality = [];
    [Authored] private bool _checkOnEnable;

    public override void OnSpawn(GameManager? gameManager, FxObject fxObject)
    {
        base.OnSpawn(gameManager, fxObject);
        Check();
    }

    protected override void OnEnable()
    {
        // The GameManager is kept after a despawn, so a reused effect can check here before its
        // next OnSpawn; before the first spawn Check does nothing.
        if (_checkOnEnable)
            Check();
    }

    private void Check()
    {
        if (GameManager is not null)
            SetActive(_disableOnLowQuality, GameManager.QualityManager.CurrentQualityType >= QualityType.High);
    }
}
