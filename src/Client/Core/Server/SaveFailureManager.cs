/*
 * Listens for failed saves and shows the message at once if the player is at home, or else at a
 * later OnSceneChanged call that finds the player there. The flag in the preferences outlives this
 * object, so the message stays away until IsWindowShowed is set to false.
 */
using Murvel.Model.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Core;

/// <summary>Tells the player, once and at home, that the profile couldn't be saved.</summary>
public sealed class SaveFailureManager : IGamePart
{
    private const string PrefsName = "save_error_showed";

    private readonly GameManager _manager;
    private readonly GlobalMapMovement _movement;
    private bool _isSaveFailed;

    public SaveFailureManager(GameManager manager, World world)
    {
        (_manager, _movement) = (manager, world.GlobalMapMovement);
        manager.CryptoManager.OnSaveFailed += OnSaveFailed;
    }

    public bool IsWindowShowed
    {
        get => _manager.Stage.Preferences.Has(PrefsName);
        set
        {
            if (value)
                _manager.Stage.Preferences.Set(PrefsName, 1);
            else
                _manager.Stage.Preferences.Delete(PrefsName);
        }
    }

    public void OnSceneChanged()
    {
        if (!_isSaveFailed || !_movement.IsOnHomeLocation || IsWindowShowed)
            return;

        _manager.SystemMessageDialog.ShowSaveIncorrect();
        IsWindowShowed = true;
    }

    /// <summary>
    /// Without this the event would keep the object alive and go on calling it.
    /// </summary>
    public void Dispose() => _manager.CryptoManager.OnSaveFailed -= OnSaveFailed;

    private void OnSaveFailed()
    {
        _isSaveFailed = true;
        OnSceneChanged();
    }
}
