/*
 * Lists the changes of a division: raised kill score, stronger enemies, abilities with more
 * damage, unlocked abilities and unlocked enemies. Setup hands each part to its own label, line or
 * list, and a part with nothing to tell is hidden. Init must run before a description is set,
 * since it prepares both ability lines and creates the enemy list.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>How the spirit cave changes in a higher division.</summary>
public sealed class SpiritCaveLadderPromotionDescPanel : ControllerBase
{
    [Authored] private Text _increaseKillScore;
    [Authored] private Text _increaseHealthAndDamage;
    [Authored] private SpiritCaveLadderAbilitiesLine _increaseAbilitiesDamageAbilities;
    [Authored] private SpiritCaveLadderAbilitiesLine _unlockedAbilitiesLine;
    [Authored] private SpiritCaveLadderEnemyDescItem _enemyPrefab;
    [Authored] private SceneObject _enemiesRoot;

    /// <summary>
    /// Null until Init, which supplies the prefab, the parent and the manager.
    /// </summary>
    private InstantiableUiList<SpiritCaveLadderEnemyDescItem> _enemies = null!;

    public void Init(GameManager manager)
    {
        _increaseAbilitiesDamageAbilities.Init(manager);
        _unlockedAbilitiesLine.Init(manager);
        _enemies = new(_enemyPrefab, _enemiesRoot, manager);
    }

    /// <summary>None hides it.</summary>
    public void Setup(SpiritCaveLadderPromotionViewDescription? description)
    {
        Owner.SetActive(description is not null);
        // Leaves before the description is read; the hidden panel keeps its old contents.
        if (description is null)
            return;

        ShowIncrease(_increaseKillScore, "ui_cave_promotion_kill_score", description.IncreaseKillScore);
        ShowIncrease(_increaseHealthAndDamage, "ui_cave_promotion_enemies", description.IncreaseHealthAndDamage);
        _increaseAbilitiesDamageAbilities.Setup(description.IncreaseAbilitiesDamage);
        _unlockedAbilitiesLine.Setup(description.UnlockedAbilities);
        // Hides the whole section when no enemy is unlocked.
        _enemiesRoot.SetActive(description.UnlockedEnemies.Count > 0);
        _enemies.Fill(description.UnlockedEnemies, static (item, enemy) => item.Setup(enemy));
    }

    /// <summary>
    /// An amount of 0 or less hides the label; 5 is put into the text as 5.0.
    /// </summary>
    private static void ShowIncrease(Text label, string term, float amount)
    {
        label.Owner.SetActive(amount > 0);
        label.SetLocalizedText(term.ToLocalized(SpiritCaveLadderAbilitiesLine.Format(amount)));
    }
}
