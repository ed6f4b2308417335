using System.Collections;
using Murvel.Model.Home;
using Murvel.Platform.Routines;

namespace Murvel.Client.Home;

/// <content>The timer and the noise of a building site.</content>
public abstract partial class BuildingController
{
    private const string PlayerConstructionSound = "sounds_builder_player_construction";
    private const string PetConstructionSound = "sounds_builder_pet_construction";

    private ConstructionTimerController? _constructionTimer;
    private ConstructionCompletedController? _constructionCompleted;
    private Routine? _constructionCoroutine;
    private bool _isPlayingPlayerConstructionSound;
    private bool _isPlayingPetConstructionSound;

    public void HideConstructionCompletedHud()
    {
        _constructionCompleted?.Dispose();
        _constructionCompleted = null;
    }

    /// <summary>Brings what shows of the construction into step with the model.</summary>
    public void SetConstruction()
    {
        if (!Owner.ActiveInTree)
            return;
        if (Building.IsUnderConstruction())
        {
            StartConstruction();
            return;
        }

        StopConstruction();
        // Most turn into their building before this, but one may have been refused, or have waited since it was of another kind.
        if (Building is ConstructionBuildingModel)
            _constructionCompleted ??= BuildingHud.Take<ConstructionCompletedController>("@ConstructionCompleted", this);
        UpdateWorkingStatus();
    }

    private void StartConstruction()
    {
        _constructionTimer ??= BuildingHud.Take<ConstructionTimerController>("@ConstructionTimer", this);
        HideConstructionCompletedHud();
        _constructionCoroutine?.Stop();
        _constructionCoroutine = Run(RunConstructionTimer());
    }

    /// <summary>
    /// Counts down a second for each in which the work went on, however fast it is done. A site that is built by hand stands still
    /// without workers, and so does this.
    /// </summary>
    private IEnumerator RunConstructionTimer()
    {
        var (total, processed) = (Math.Round(Building.CalculateConstructionTime()), Math.Round(Building.GetConstructionProcessedTime()));
        var remaining = Math.Max(0, total - processed);
        while (Building.IsUnderConstruction())
        {
            UpdateConstructionMarker(total, remaining);
            SetConstructionSounds(Building.Work is { PlayerIsInWorkers: true }, Building.Work is { PetIsInWorkers: true });
            if (WantsBuilders)
                yield break;
            yield return Wait.Seconds(1);
            var now = Math.Round(Building.GetConstructionProcessedTime());
            if (now > processed)
                (processed, remaining) = (now, Math.Max(0, remaining - 1));
        }

        SetConstruction();
    }

    private void UpdateConstructionMarker(double total, double remaining)
    {
        if (_constructionTimer is null)
            return;
        _constructionTimer.SetProgress(total > 0 ? (float)(1 - remaining / total) : 1);
        _constructionTimer.SetTime(remaining);
        _constructionTimer.SetActive(!Building.IsBroken);
        // What the clock builds never stands still.
        _constructionTimer.SetWorkingStatus(
            Building.Description.Construction is { ManualConstruction: false } ? 1 : Building.Work?.WorkersAmount ?? 0);
        UpdateWorkingStatus();
    }

    private void StopConstruction()
    {
        _constructionTimer?.Dispose();
        _constructionCoroutine?.Stop();
        (_constructionTimer, _constructionCoroutine) = (null, null);
        SetConstructionSounds(byPlayer: false, byPet: false);
    }

    private void SetConstructionSounds(bool byPlayer, bool byPet)
    {
        SetLoopSound(PlayerConstructionSound, byPlayer, ref _isPlayingPlayerConstructionSound);
        SetLoopSound(PetConstructionSound, byPet, ref _isPlayingPetConstructionSound);
    }

    /// <param name="isPlaying">Whether this building has started it.</param>
    protected void SetLoopSound(string sound, bool play, ref bool isPlaying)
    {
        if (play == isPlaying)
            return;
        isPlaying = play;
        if (play)
            Manager.SoundManager.PlayLoopSound(sound, Transform, is3D: true);
        else
            Manager.SoundManager.StopLoopSound(sound);
    }
}
