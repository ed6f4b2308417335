/*
 * Shows at most one warning about health or hunger. Health and hunger events both lead to
 * UpdateStatus, which works out the status afresh from the character, so neither event can
 * overwrite a more urgent warning of the other kind.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Interface;

/// <summary>Tells that someone is wounded or, if he is a worker, hungry.</summary>
public sealed class PetStatusWidgetComponent(IStatusView view) : StatusWidgetComponent
{
    public override void OnHealthChanged(CharacterModel? character) => UpdateStatus(character);

    public override void OnPetHungerChanged(PetModel? pet) => UpdateStatus(pet?.CharacterModel);

    /// <summary>
    /// The order of the cases is the priority: wounded, low health, very hungry, hungry. The test
    /// for a worker stands before both hunger cases, so others never get those. A dead or missing
    /// character has no status.
    /// </summary>
    private static (string? Id, float Share) GetStatus(CharacterModel? character) => character switch
    {
        null or { IsDead: true } => default,
        { States.Wounded.Activated: true } => (PetModel.HealthCriticalStatId, character.Stats.Health.Percent),
        { Stats.Health: { IsWarning: true } health } => (PetModel.HealthWarningStatId, health.Percent),
        _ when PetOf(character) is not { IsWorker: true } => default,
        { Stats.PetHunger: { IsHungry: true } hunger } => (PetModel.HungryCriticalStatId, hunger.Percent),
        { Stats.PetHunger: { IsWarning: true } hunger } => (PetModel.HungryWarningStatId, hunger.Percent),
        _ => default,
    };

    private void UpdateStatus(CharacterModel? character)
    {
        var (id, share) = GetStatus(character);
        if (id is not null)
            view.Setup(World.References.Stats[id], share);
        view.SetActive(id is not null);
    }
}
