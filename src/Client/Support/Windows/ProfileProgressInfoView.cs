using System.Globalization;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Support;

/// <summary>Shows what there is to know of a progress before it is chosen.</summary>
public sealed class ProfileProgressInfoView : ControllerBase
{
    [Authored] private Text _profileName;
    [Authored] private Text _level;
    [Authored] private Text _goldAmount;
    [Authored] private Text _lastEnterTs;
    [Authored] private Image _profileStatusIcon;
    [Authored] private Sprite _activeProfileIcon;
    [Authored] private Sprite _remoteProfileIcon;

    /// <param name="isCurrentProfile">It is the one that is played now.</param>
    public void Setup(ProfileProgressInfo profile, bool isCurrentProfile)
    {
        _profileName.Value = profile.Name;
        _level.Value = $"{profile.Level}/{profile.BattlepassLevel}";
        _goldAmount.SetNumber(profile.Gold);
        _profileStatusIcon.Sprite = isCurrentProfile ? _activeProfileIcon : _remoteProfileIcon;
        if (isCurrentProfile)
        {
            _lastEnterTs.Term = "restore_game_progress_active";
            return;
        }

        var time = profile.LastSaveTs.AsDateTime().ToLocalTime();
        _lastEnterTs.SetLocalizedText("restore_game_progress_was_online".ToLocalized(time.ToString("g", CultureInfo.CurrentCulture)));
    }
}
