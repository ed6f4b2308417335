using System.Collections;
using System.Globalization;
using Murvel.Model.Core;
using Murvel.Platform.Routines;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>
/// Saves the profile: on this device whenever the models demand it, and on the server when an upload is due. The player's
/// save-demand model decides when; here it is done.
/// </summary>
public sealed partial class CryptoManager : ManagerBase
{
    private const string SaveMoment = "save_to_internal_buffers";

    private readonly SaveState _save = new();
    private IGameHost _manager = null!;
    private LocalSaveSystem? _localSaveSystem;
    private Task<SaveOutcome>? _saving;
    private int _begunSaves;
    private ProfileData? _profileData;
    private bool _saveEnabled;
    private bool _overdue;

    /// <summary>The profile couldn't be serialised.</summary>
    public event Action? OnSaveFailed;

    public ProfileData? InternalData => _profileData;

    /// <summary>None before the first <see cref="Init"/>.</summary>
    public LocalSaveSystem? StartedSaves => _localSaveSystem;

    public LocalSaveSystem LocalSaveSystem => _localSaveSystem ?? throw new InvalidOperationException("The save manager isn't started.");

    /// <summary>Clock time of the last local save.</summary>
    public double TsLastSave { get; private set; }

    /// <summary>Another thread compresses and writes a local save.</summary>
    public bool IsWriting => _saving is { IsCompleted: false };

    /// <summary>The number of the local save that holds all that has been demanded by now.</summary>
    public int LastDemandedSave => _manager.Player?.DemandingSave.IsSaveTriggered() == true ? _begunSaves + 1 : _begunSaves;

    /// <summary>Called at start and after each time the progress was replaced.</summary>
    public void Init(IGameHost manager, SaveFolder folder)
    {
        _manager = manager;
        _getSdat = new AsyncValue<RawNode>("get_save_on_load_progress", GetSdat, null);
        _localSaveSystem ??= new LocalSaveSystem(folder, Stage.Log);
        _localSaveSystem.Init();
        manager.RequestManager.Saves = this;
    }

    /// <summary>Whether the save of that number has ended, or won't be made any more.</summary>
    public bool HasSaved(int number) =>
        !_saveEnabled || _manager.Player is null || number < _begunSaves || (number == _begunSaves && _saving is null);

    public void SetProfileData(ProfileData profile) => _profileData = profile;

    /// <summary>Switches saving on.</summary>
    public void SetPlayer(Player player) => _saveEnabled = true;

    /// <summary>Calls back as soon as no save is demanded or on its way; at once if there is none.</summary>
    public void WaitSaveComplete(Action callback) => Run(WaitSaveCompleteSteps(callback));

    /// <summary>Saves on this device, and returns when that is done.</summary>
    public void SaveNow()
    {
        if (!_saveEnabled)
            return;

        FinishSave();
        SaveToInternalBuffers();
        FinishSave();
    }

    /// <summary>Saves before the game is put aside, on the device and, if there is time, on the server.</summary>
    public void SaveWithinExit()
    {
        if (!_saveEnabled)
            return;

        SaveNow();
        var remote = TrySendSaveSync();
        Log.Info($"CryptoManager: Save on Exit applied (local: {_save.IsOnDisk}, remote: {remote}, revision: {_save.Revision})");
    }

    /// <summary>Ends all saving until the next <see cref="Init"/>.</summary>
    public void Dispose()
    {
        StopAll();
        _saveRequest = null;
        _localSaveSystem?.Dispose();
        _saving = null;
        _saveEnabled = false;
        _save.BufferSerializedStatus = false;
        SetOverdue(false);
    }

    protected override void OnUpdate()
    {
        if (!_saveEnabled || _manager.Player is not { } player)
            return;

        var demands = player.DemandingSave;
        SetOverdue(demands.IsDeadLine());
        if (IsWriting)
            return;

        var hasJustSaved = _saving is not null;
        if (!FinishSave())
            OnSaveFailed?.Invoke();

        var due = demands.CheckSaveSync(out var deadline);
        var gap = _save.BufferSerializedStatus ? demands.CurrentRevision - _save.Revision : 0;
        var isOutdated = _saveRequest is null && due && gap > demands.Description.SaveOnSyncMinDelay;
        if (isOutdated || (demands.IsSaveTriggered() && !hasJustSaved)) // The server gets a save before the next one replaces it.
            SaveToInternalBuffers();
        else if (_saveRequest is null && due && _save.BufferSerializedStatus)
            StartUpload(player, deadline);
    }

    private MaskedLog Log => _manager.RequestManager.Log;

    private IEnumerator WaitSaveCompleteSteps(Action callback)
    {
        while (_saveRequest is not null || _saving is not null || _manager.Player is { } player && player.DemandingSave.IsSaveTriggered())
            yield return Wait.FrameEnd;
        callback();
    }

    private void SetOverdue(bool overdue)
    {
        if (_overdue == overdue)
            return;

        _overdue = overdue;
        _manager.SetSaveOverdue(overdue);
    }

    /// <summary>Begins a local save of all that the player has by now.</summary>
    private void SaveToInternalBuffers()
    {
        var demands = _manager.Player!.DemandingSave;
        demands.ClearSaveTrigger();
        TsLastSave = _manager.TsNow.Now;
        demands.PrepareSave(TsLastSave);
        _begunSaves++;
        var revision = demands.CurrentRevision.ToString(CultureInfo.InvariantCulture);
        _manager.PerformanceTracker.StartMoment(SaveMoment, revision, null);
        _saving = LocalSaveSystem.BeginSave(_profileData!);

        var player = _profileData!.Player;
        _save.ProgressId = player.IdUser ?? string.Empty;
        _save.Revision = player.LastSaveRevision;
        _save.Ts = player.LastSaveTs;
        _save.DataVersion = player.DataVersion.Version;
        _save.SaveIndex = player.SaveIndex;
        demands.GetSaveSetups(_save.SavedSaveSetups);
        _manager.PerformanceTracker.CompleteMoment(SaveMoment, revision, null);
    }

    /// <summary>
    /// Waits for the local save that is being made, if there is one. Even if the disk has failed, the buffer then holds what an upload needs.
    /// </summary>
    /// <returns>False if the profile couldn't be serialised.</returns>
    private bool FinishSave()
    {
        if (_saving is not { } saving)
            return true;

        var outcome = saving.Result;
        _saving = null;
        _save.IsOnDisk = outcome == SaveOutcome.OnDisk;
        return _save.BufferSerializedStatus = outcome != SaveOutcome.Failed;
    }
}
