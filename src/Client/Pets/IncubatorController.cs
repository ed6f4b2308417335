/*
 * Listens for eggs opened in the player's incubator, shows each result in the gacha dialog and
 * reports it to analytics. The dialog's rewards are the hatched pet and, after it, any DNA gained.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Model.Support;

namespace Murvel.Client.Pets;

/// <summary>Shows and reports what has hatched.</summary>
public sealed class IncubatorController : BattleBehaviour, IBattlePart
{
    public IncubatorController(BattleController battle) : base(battle)
    {
        var incubator = Player.Pets.PetIncubator;
        Listen(incubator, nameof(incubator.EggOpened), OnEggOpened);
    }

    private void OnEggOpened(IncubatorRewardContext reward)
    {
        // An egg whose pack id is null or empty uses the dialog's EggPackId instead.
        var context = new GachaOpenContext
        {
            HeaderTerm = "ui_rewarding_head",
            PackId = reward.Egg.OpenPackId is [_, ..] id ? id : GachaOpenDialog.EggPackId,
            EggSprite = reward.Egg.GachaPackRewardSprite,
            RewardWasExplored = reward.RewardWasExplored,
            Rewards = [GachaOpenRewardItem.SpawnPet(reward.Pet)],
            EggPresets = reward.Egg.Reward.Items.ConvertAll(static item => item.PetPreset),
        };
        // With no DNA the dialog shows just the pet, but the analytics event below is still sent,
        // with that amount.
        if (reward.DnaAmount > 0)
            context.Rewards.Add(GachaOpenRewardItem.SpawnDna(reward.CodexPet, reward.DnaAmount));
        // If there is no dialog, showing is skipped and the report still goes out.
        Manager.DialogsManager.Get<GachaOpenDialog>()?.Show(context);
        Manager.AnalyticsManager.SendMurvelSpecies(
            AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(
                reward.CodexPet, reward.DnaAmount, "incubation", reward.Preset.Id, World));
    }
}
