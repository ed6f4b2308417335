using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Shared.Selection;

namespace Murvel.Model.Items;

/// <summary>What a character's area attacks reuse from one to the next, so that they allocate nothing.</summary>
public sealed class AoeWeaponAttackState
{
    private const int MaxTargets = 20;

    public List<CharacterModel> Enemies { get; } = [];
    public AiLastSelection<CharacterModel> SortedAoeCharacterList { get; } = new(MaxTargets);
    public Vector3 Center { get; private set; }

    public void Reset()
    {
        Enemies.Clear();
        SortedAoeCharacterList.Clear();
    }

    public void SetCenter(Vector3 position) => Center = position;
}
