namespace Murvel.Client.Pets;

/// <summary>Shows and reports what has hatched.</summary>
public sealed class IncubatorController : BattleBehaviour
{
    public IncubatorController(BattleController battle) : base(battle)
    {
        var incubator = Player.Pets.PetIncubator;
        Listen(incubator, nameof(incubator.EggOpened), OnEggOpened);
    }

    private void OnEggOpened(IncubatorRewardContext reward)
    {
        // Awaits GachaOpenDialog: show the egg under "ui_rewarding_head", with its possible presets, the pet and any DNA.
        Manager.AnalyticsManager.SendMurvelSpecies(
            AnalyticsMurvelSpeciesContext.FromDnaGained().UpdateDnaFields(
                reward.CodexPet, reward.DnaAmount, "incubation", reward.Preset.Id, World));
    }
}
