using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Passes a change of the player's mastery on to the stats of all pets.</summary>
public sealed class MasteringController : BattleBehaviour, IBattlePart
{
    public MasteringController(BattleController battle) : base(battle) =>
        Listen(Player.MasteryAbilities, nameof(Player.MasteryAbilities.Changed), HandleMasteryAbilitiesChanged);

    private void HandleMasteryAbilitiesChanged()
    {
        foreach (var pet in Player.Pets.Pets.AllPets)
        {
            if (pet.CharacterModel.MasteryAbilities is { } abilities && abilities.HasAbilities())
                abilities.SetStatsModifiers();
        }
    }
}
