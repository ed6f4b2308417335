using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>An icon that shows for a while after a save has failed. Its time stands still while the HUD is hidden.</summary>
public sealed class SaveFailController : HudPart
{
    /// <summary>Seconds.</summary>
    private const float ShowTime = 5;

    [Authored] private SceneObject _root;

    private float _waitTime;

    protected override void OnInit() => Listen(Manager.CryptoManager, nameof(CryptoManager.OnSaveFailed), OnSaveFailed);

    protected override void OnUpdate()
    {
        _root.SetActive(_waitTime > 0);
        _waitTime = Math.Max(0, _waitTime - Stage.Time.Delta);
    }

    /// <summary>While the icon is seen, another failure doesn't prolong it.</summary>
    private void OnSaveFailed()
    {
        if (_waitTime == 0 || !IsRunning)
            _waitTime = ShowTime;
    }
}
