/*
 * Moves food from a feeder's store into a pet until its hunger is gone. SetFeeder registers the
 * pet with the feeder and sets its eating state; each Step then either waits while the feeder has
 * work with workers, or joins them and eats. _isWaiting records whether the pet has joined, so
 * that leaving removes it as a worker only if it was added as one.
 */
using Murvel.Model.Home;

namespace Murvel.Model.Characters;

/// <summary>A pet at a feeder: it waits for its turn, then eats until it is full or the food is gone.</summary>
public sealed class EatActionApi(CharacterModel character)
{
    private bool _isWaiting = true;

    public FeederBuildingModel? CurrentFeeder { get; private set; }

    public void Activate(FeederBuildingModel feeder) => SetFeeder(feeder);
    public void Finish() => SetFeeder(null);

    public void SetFeeder(FeederBuildingModel? target)
    {
        if (target == CurrentFeeder)
            return;

        if (CurrentFeeder is { } old)
        {
            character.States.Eating.Deactivate();
            old.FinishFeed(character);
            if (!_isWaiting)
                old.RemoveWorker(character);
            _isWaiting = true;
        }

        CurrentFeeder = target;
        character.States.Eating.Set(target != null);
        target?.StartFeed(character);
    }

    public void Step(double dt, out bool finished)
    {
        finished = CurrentFeeder == null;
        if (CurrentFeeder is not { } feeder || (_isWaiting && feeder.HasWorkWithWorkers))
            return;

        if (_isWaiting)
            feeder.AddWorker(character);
        _isWaiting = false;

        var (store, hunger) = (feeder.FeederState, character.Stats.PetHunger);
        // The smallest of the three limits wins, so a step takes no more than there is: with speed
        // 2, dt 0.5, food 0.4 and hunger 3, the pet eats 0.4.
        var eaten = Math.Min(hunger.EatingSpeed * dt, Math.Min(store.FoodAmount, hunger.Amount));
        if (eaten > 0)
        {
            hunger.Amount -= eaten;
            store.AddPetFood(-eaten);
        }

        finished = store.FeederIsEmpty || hunger.Amount <= 0;
    }
}
