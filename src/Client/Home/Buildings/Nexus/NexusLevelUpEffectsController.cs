/*
 * Plays the celebration as one routine: a fanfare, the effects of each bonus of the current level
 * in list order, the labels over the player, and at last the panel with the bonuses. Flags on each
 * bonus choose its effects. PlayEffects stops a running celebration before it starts the next, and
 * the nexus calls StopEffects when it is disposed.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>Celebrates a new level of the nexus, one bonus after the other.</summary>
public sealed class NexusLevelUpEffectsController : ControllerBase
{
    private const string LevelUpSound = "sounds_character_level_up_sfx";

    [Authored] private FxSpawner _upgradeSpawner;
    [Authored] private FxSpawner _zoneSpawner;

    public void PlayEffects(NexusBuildingController nexus)
    {
        StopAll();
        Run(Celebrate(nexus, nexus.BattleController));
    }

    public void StopEffects() => StopAll();

    /// <summary>
    /// Animates the interface buttons that belong to a bonus; a key other than these two does
    /// nothing.
    /// </summary>
    private static void PlayButton(string button, MainUiContainer hud)
    {
        if (button == "catch_ball")
            hud.Owner.Down<CatchBallButtonController>().ForEach(static ball => ball.PlayNexusUpgrade());
        else if (button == "builder")
            hud.Owner.Down<BuilderButtonContoller>().ForEach(static builder => builder.PlayNexusUpgrade());
    }

    private IEnumerator Celebrate(NexusBuildingController nexus, BattleController battle)
    {
        var (tree, sound, ui) = (battle.World.NexusTree, battle.Manager.SoundManager, battle.BattleUiController);
        sound.PlaySound(LevelUpSound);
        _upgradeSpawner.Spawn();
        yield return Wait.Seconds(1);
        // Gathered in the loop but shown after it, so that the labels come together once the
        // bonuses have had their effects.
        var labels = new List<string>();
        foreach (var persist in tree.CurrentLevel.Persists)
        {
            if (persist.FxPlayLevelUp)
                sound.PlaySound(LevelUpSound);
            if (persist.FxPlayZoneSpawner)
                _zoneSpawner.Spawn();
            PlayButton(persist.FxPlayButton, ui.Container.MainUiController.Container);
            if (persist.FxShowDialogLabels)
                labels.Add(tree.GetPersistLocalizedDescription(persist));
            // A bonus without a wait time runs straight into the next, and their effects start
            // together.
            if (persist.FxWaitTime > 0)
                yield return Wait.Seconds(persist.FxWaitTime);
        }

        // With no labels, the effect on the player and the extra second are left out too.
        if (labels.Count > 0)
        {
            var player = battle.PlayerCharacter.Transform;
            FxSpawner.Spawn(new FxSpawnArgs { PrefabPath = "@LevelUpNexusFx", Position = player.Position, Rotation = player.Rotation });
            sound.PlaySound(LevelUpSound);
            ui.LevelUpPanel = LevelUpPanelController.Create(ui.MainCanvas.Owner, labels);
            yield return Wait.Seconds(1);
        }

        // Comes after the last wait, so a celebration that is stopped earlier doesn't bring up the
        // panel.
        NexusLevelUpPanelController.Create(nexus);
    }
}
