/*
 * Shows a character's level and paints the widget by the difficulty that the player's pets model
 * reports for it. The caller runs UpdateView whenever something changed, as nothing here listens.
 * The colours and the skull come from the authored danger entries.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>An enemy's level, coloured by how dangerous it is for the player.</summary>
public sealed class LevelHealthBarHudWidget : ControllerBase
{
    [Authored] private Text _levelText;
    [Authored] private Image _frame;
    [Authored] private Image _bg;
    [Authored] private Image _skull;

    /// <summary>The last one serves all difficulties that have none of their own.</summary>
    [Authored] private LevelHealthBarHudWidgetDangerParam[] _dangers;

    public void UpdateView(CharacterModel character, Player player)
    {
        // With a view level of 2, a scale of 3 and a character level of 4 this gives 2 + 3 * 4 =
        // 14.
        var level = character.AvatarView.Level + character.AvatarView.LevelScale * character.Level;
        Owner.SetActive(level > 0);
        _levelText.ShowNumber(level);
        var difficulty = player.Pets.Pets.GetDifficultyDescription(character)?.Difficulty;
        var index = 0;
        // The last entry is never compared, so an unknown or null difficulty ends there; the array
        // needs at least one entry.
        while (index < _dangers.Length - 1 && _dangers[index].Difficulty != difficulty)
            index++;
        var danger = _dangers[index];
        (_bg.Color, _frame.Color, _skull.Color) = (danger.BgColor, danger.FrameColor, danger.BgColor.WithAlpha(1));
        _skull.Owner.SetActive(danger.ShowSkull);
    }
}

[Authored]
public sealed class LevelHealthBarHudWidgetDangerParam
{
    public string Difficulty { get; set; } = "";

    public Color BgColor { get; set; }

    public Color FrameColor { get; set; }

    public bool ShowSkull { get; set; }
}
