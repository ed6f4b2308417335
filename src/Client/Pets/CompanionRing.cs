using Murvel.Client.Places;
using Murvel.Platform.Objects;

namespace Murvel.Client.Pets;

/// <summary>In a fight, a ring on the ground tells the player's murvel from wild ones of its kind, unless there is marked ground to look at.</summary>
public sealed class CompanionRing(BattleController battle) : IBattlePart
{
    /// <summary>Of the ring, compared with the murvel's.</summary>
    private const float Width = 1.5f;

    private Transform? _marked;

    public bool EndsBeforeCharacters => true;

    public void OnFrame()
    {
        var pet = battle.Player.IsCombatState() && !battle.HasGroundToLeave ? battle.Player.Pets.Pets.PetCharacter : null;

        // While the player wears its form, it is out of sight.
        var marked = pet is not null && battle.Characters.TryGetValue(pet, out var view) && !view.IsCharacterInPetPool ? view.Transform : null;
        if (marked == _marked)
            return;
        _marked = marked;
        if (marked is null)
            battle.CompanionMarker.Hide();
        else
            battle.CompanionMarker.Show(marked, Width * pet!.Radius, regularSorting: true);
    }

    public void Dispose() => battle.CompanionMarker.Hide();
}
