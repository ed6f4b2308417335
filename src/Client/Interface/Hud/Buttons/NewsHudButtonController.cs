/*
 * Shows the news button once the news is enabled and the player has reached its minimum level.
 * Each event leads to UpdateState, which reads everything anew.
 */
using Murvel.Client.Support;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Support;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Opens the news; its badge counts what is unread.</summary>
public sealed class NewsHudButtonController : HudButtonController
{
    [Authored] private Image _image;

    protected override void Subscribe()
    {
        Listen(Player.News, nameof(NewsModel.OnActualNewsChanged), UpdateState);
        Listen(Player.News, nameof(NewsModel.OnNoted), (NewsArticleDescription _) => UpdateState());
        Listen(Hero, nameof(CharacterModel.OnLevelChanged), (int _, int _) => UpdateState());
    }

    protected override void UpdateState()
    {
        SetWanted(References.NewsCommon.IsEnabled && Player.Level >= References.NewsCommon.MinLevel);
        SetCount(Player.News.GetUnreadCount());
        // Count must be read after SetCount, or the picture would follow the old number: 3 unread
        // articles give 0.8, none gives 0.5.
        _image.SetAlpha(Count > 0 ? 0.8f : 0.5f);
    }

    /// <summary>
    /// Gives no context when the dialog host takes the click for a second tap on a close button.
    /// Without a host, the comparison with true fails and the news opens.
    /// </summary>
    protected override DialogContext? CreateDialogContext() =>
        Manager.DialogsManager.FullscreenDialogHost?.LooksLikeDoubleTappedCloseButtonInCornerOfScreenByMistake() == true
            ? null
            : new NewsDialogContext(null);
}
