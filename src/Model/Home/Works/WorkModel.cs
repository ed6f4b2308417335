using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Diagnostics;

namespace Murvel.Model.Home;

/// <summary>The characters who build, craft, eat or sleep at one building. Nothing of it is saved.</summary>
public sealed class WorkModel(World world)
{
    private readonly List<CharacterModel> _workers = [];
    private double _playerWorkStartTs;

    /// <summary>The sum of the workers' speeds as they were when each joined.</summary>
    private double _workSpeed;

    /// <summary>Where the character stands, and whether it joined or left.</summary>
    public event Action<Vector3, bool>? WorkersChanged;

    public IReadOnlyList<CharacterModel> Workers => _workers;

    public bool HasWorkers => _workers.Count > 0;

    public int WorkersAmount => _workers.Count;

    public bool PlayerIsInWorkers { get; private set; }

    public bool PetIsInWorkers { get; private set; }

    public void AddWorker(CharacterModel character)
    {
        if (_workers.Contains(character))
        {
            GameLog.Error("Add worker twice " + character.AvatarDescription.Id);
            return;
        }

        if (character.Worker is { } link)
        {
            link.SetWorkObject(this, _workers.Count - (PlayerIsInWorkers ? 1 : 0));
            link.SetStartTs();
        }

        _workers.Add(character);
        if (character.IsPlayer)
        {
            PlayerIsInWorkers = true;
            _playerWorkStartTs = world.TsNow.Now;
        }

        PetIsInWorkers |= character.IsPet;
        _workSpeed += SpeedOf(character);
        WorkersChanged?.Invoke(character.Position, true);
    }

    public void RemoveWorker(CharacterModel character)
    {
        if (!_workers.Remove(character))
            return;

        character.Worker?.SetWorkObject(null, 0);
        int index = 0;
        foreach (var worker in _workers)
        {
            if (!worker.IsPlayer)
                worker.Worker?.SetWorkObject(this, index++);
        }

        PlayerIsInWorkers &= !character.IsPlayer;
        PetIsInWorkers = _workers.Exists(worker => worker.IsPet);

        // A worker's speed may have changed since it joined: subtracting it would leave a rest for ever.
        _workSpeed = CalculateWorkersTotalWorkSpeed();
        WorkersChanged?.Invoke(character.Position, false);
    }

    public double CalculateWorkersTotalWorkSpeed()
    {
        double speed = 0;
        foreach (var worker in _workers)
            speed += SpeedOf(worker);
        return speed;
    }

    public double CalculateTimeModifiedByWorkSpeedOrReturnOriginalTime(double time) => _workSpeed == 0 ? time : time / _workSpeed;

    /// <summary>For a while after the player began here, the places for helpers stay open.</summary>
    public bool CheckPlayerWorkInMagneticTimePeriod() =>
        world.TsNow.Now < _playerWorkStartTs + world.References.MasterMindV2.MagneticWorkerAllocationTime;

    private static double SpeedOf(CharacterModel character) => character.Stats.WorkSpeedModifier.Amount;
}
