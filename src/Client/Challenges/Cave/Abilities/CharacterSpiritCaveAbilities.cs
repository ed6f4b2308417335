using Murvel.Client.Core;
using Murvel.Client.Places;

namespace Murvel.Client.Challenges;

/// <summary>The player's abilities for as long as a scene of the cave or its hub lives.</summary>
public sealed class CharacterSpiritCaveAbilities
{
    private readonly List<SpiritCaveAbility> _abilities;

    public CharacterSpiritCaveAbilities(BattleController battle)
    {
        _abilities =
        [
            .. battle.Player.SpiritCaveModel.Abilities.Values
                .Where(static model => FactoryManager.Factory.ContainsKey<SpiritCaveAbility>(model.Description.Type))
                .Select(model => FactoryManager.Build<SpiritCaveAbility>(model.Description.Type, battle, model)),
        ];
        _abilities.ForEach(static ability => ability.UpdateState());
    }

    public void Dispose() => _abilities.ForEach(static ability => ability.Dispose());
}
