using Murvel.Client.Core.Localization;

namespace Murvel.Client.Ui.Texts;

/// <summary>Keeps the terms of the interface in the player's language. One is enough for a stage.</summary>
public sealed class LocalizedInterface : Component
{
    protected override void OnEnable()
    {
        Stage.ConnectTexts();
        Translator.OnLocalize += Stage.Ui.Retranslate;
    }

    protected override void OnDisable() => Translator.OnLocalize -= Stage.Ui.Retranslate;
}
