using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>Decides whether the player may be asked what they think of the game. That happens once.</summary>
public sealed class ReviewManager(GameManager manager)
{
    private bool _isServerEnabled;

    /// <summary>What led to the question, for analytics; empty when nothing did.</summary>
    public string ReviewId { get; private set; } = "";

    public bool IsAvailable =>
        _isServerEnabled && manager.Player is { IsAppReviewed: false } && manager.UserPersonalConfig is { ReviewEnabled: true };

    /// <summary>Whoever runs the server wants to hear from players on this platform.</summary>
    public void SetEnabledByServer(bool isEnabled)
    {
        manager.LogInfo($"ReviewManager: SetEnabledByServer: {isEnabled}");
        _isServerEnabled = isEnabled;
    }

    /// <param name="reviewId">What leads to the question that is to come.</param>
    public void SetCustomReviewId(string reviewId) => ReviewId = reviewId;

    public bool HasReviewId() => ReviewId.Length > 0;

    public void TryShow()
    {
        if (HasReviewId())
            ShowWindow();
    }

    /// <summary>The player has answered, whatever the answer was.</summary>
    public void SetIsRated()
    {
        if (manager.Player is { } player)
            player.IsAppReviewed = true;
    }

    public void RedirectToReview()
    {
        var page = StoreConfig.Of(manager.Stage).StoreUrl;
        switch (manager.Settings.ConfiguredSocialType)
        {
            case TypeSocial.CafeBazaar when CafeBazaarUtils.RedirectToReview(manager):
                break;
            case TypeSocial.GameCenter:
                AppStoreUtils.RedirectToReview(page);
                break;
            case TypeSocial.GPGS:
                PlayStoreUtils.RedirectToReview(page);
                break;
            default:
                StoreConfig.OpenUrl(page);
                break;
        }
    }

    private void ShowWindow()
    {
        manager.LogInfo("ReviewManager: show review " + ReviewId);
        if (IsAvailable)
            manager.DialogsManager.Get<ReviewDialogController>()?.Show();
        else
            ReviewId = "";
    }
}
