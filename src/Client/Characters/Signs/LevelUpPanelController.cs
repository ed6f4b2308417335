/*
 * Builds a level-up dialog under a scene object, fills its rows with labels and destroys it after
 * a few seconds. The overload that takes a manager works out the player's health gain, merges it
 * with a panel still on screen and hands the text to the other overload, which copies the template
 * and starts the countdown through Setup.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>Tells for a few seconds what a new level of the player or the nexus has brought.</summary>
public sealed class LevelUpPanelController : ControllerBase
{
    private const float Seconds = 5;

    [Authored] private Text _title;
    [Authored] private LevelUpBonusPanelController[] _items = [];

    /// <summary>The player's own, so that levels which come together add up in one panel.</summary>
    private int _health;

    public static LevelUpPanelController? Create(GameManager manager, SceneObject root)
    {
        var player = manager.Player!.Character;
        var health = GetMaxHpIncrease(player);
        // Panels made from labels alone keep a health of zero and are passed over. If a gain of 20
        // is still showing and 25 more comes, the old panel goes and a new one shows 45 for the
        // full time.
        if (root.Down<LevelUpPanelController>().LastOrDefault(panel => panel._health > 0) is { } last)
        {
            health += last._health;
            last.Owner.Destroy();
        }

        string[] labels = health >= 1 ? [Translator.GetTranslation("ui_notification_hud_lvlup_description_1").SafeFormat(health)] : [];
        var panel = Create(root, labels);
        // Replaces the general title that Setup has just written, so it has to come after the
        // other overload.
        panel?._title.Value = Translator.GetTranslation("ui_level_up_reached").SafeFormat(player.Level);
        panel?._health = health;
        return panel;
    }

    /// <summary>Labels for which it has no row are left out.</summary>
    public static LevelUpPanelController? Create(SceneObject root, IReadOnlyList<string> labels)
    {
        var panel = root.Stage.Assets.Load<LevelUpPanelController>("@LevelUpDialog")?.Owner.Copy(root).Get<LevelUpPanelController>();
        panel?.Setup(labels);
        return panel;
    }

    /// <summary>
    /// The player already has the new level here, so on reaching level 5 the bonus is asked for
    /// with 4.
    /// </summary>
    private static int GetMaxHpIncrease(CharacterModel player) => player.AvatarDescription.Stats.MaxHealthPerLevel
        + BattleSystemFormulas.CalculatePartialSumHealthBonusNextLevelDelta(player.Level - 1);

    private void Setup(IReadOnlyList<string> labels)
    {
        _title.Value = Translator.GetTranslation("ui_level_up_title");
        for (var i = 0; i < _items.Length; i++)
        {
            _items[i].Owner.SetActive(i < labels.Count);
            _items[i].Setup(i < labels.Count ? labels[i] : "");
        }

        Run(DestroyWithDelay());
    }

    private IEnumerator DestroyWithDelay()
    {
        yield return Wait.Seconds(Seconds);
        Owner.Destroy();
    }
}
