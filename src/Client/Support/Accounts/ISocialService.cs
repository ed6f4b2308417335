using Murvel.Model.Story;
using Murvel.Shared.Network;

namespace Murvel.Client.Support;

/// <summary>The sign-in with one provider, as windows and achievements see it.</summary>
public interface ISocialService
{
    /// <summary>An account was bound or unbound.</summary>
    event Action? OnChangeConnectionStatus;

    /// <summary>The progress has an account of this provider.</summary>
    bool IsConnected { get; }

    bool IsLoggedIn { get; }

    bool IsInProgress { get; }

    TypeSocial Type { get; }

    string SocialId { get; }

    /// <summary>Of the progress that the server knows for the account; null until it was asked.</summary>
    string? CurrentUid { get; }

    /// <summary>Starts an operation. Ignored while any service is busy with one.</summary>
    /// <param name="onComplete">Isn't called when the operation ends with another progress: that starts the game anew.</param>
    void UpdateService(Action<SocialServiceResponse>? onComplete, SocialOp op);

    /// <summary>Tells the provider how far the player has come with each stage that it knows.</summary>
    void ReportAchievementProgress(Achievement achievement, int current);
}
