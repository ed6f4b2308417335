/*
 * Compares the player's name, save revision and language with those last shown at each update, and
 * writes the text only when one of them differs.
 */
using Murvel.Client.Core;
using Murvel.Client.Core.Localization;
using Murvel.Client.Ui.Texts;

namespace Murvel.Client.Clearing;

/// <summary>Tells whose game this is, and which of its states was saved last.</summary>
public sealed class PlayerNotice : Component
{
    [Authored] private Text _text;

    /// <summary>
    /// Null until the first text is written. The language is included so that switching it
    /// translates an otherwise unchanged text.
    /// </summary>
    private (string Name, long Revision, Language Language)? _shown;

    protected override void OnUpdate()
    {
        if (GameManager.Instance is not { Player: { } player })
            return;

        var present = (player.Name, player.LastSaveRevision, Translator.CurrentLanguage);
        if (_shown == present)
            return;

        _shown = present;
        _text.SetLocalizedText("ui_clearing_welcome".ToLocalized(player.Name, player.LastSaveRevision));
    }
}
