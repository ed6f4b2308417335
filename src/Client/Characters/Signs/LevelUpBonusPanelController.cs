using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>One thing that a new level has brought.</summary>
public sealed class LevelUpBonusPanelController : ControllerBase
{
    [Authored] private Text _textLabel;

    public void Setup(string text) => _textLabel.SetLocalizedText(text);
}
