using Murvel.Client.Core;
using Murvel.Platform.Stages;

namespace Murvel.Client.Interface;

/// <summary>Keeps the terms of the interface in the player's language. One is enough for a stage.</summary>
public sealed class LocalizedInterface : ControllerBase
{
    protected override void OnEnable()
    {
        Stage.ConnectTexts();
        ListenWhileShown(typeof(Translator), nameof(Translator.OnLocalize), () =>
        {
            Stage.ConnectTexts();
            Stage.Ui.Retranslate();
        });

        // Texts may name keys.
        ListenWhileShown(GamepadManager.Instance, nameof(GamepadManager.OnGamepadChanged), Stage.Ui.Retranslate);
    }
}
