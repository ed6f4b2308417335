using Murvel.Model.Home;

namespace Murvel.Client.Places;

/// <summary>What using a building needs of its view.</summary>
public interface IBuildingUseTarget : IUseTargetController
{
    BuildingModel Building { get; }

    /// <summary>Whether it is the player's, or a friend's.</summary>
    bool IsBuildingFriendlyToPlayer { get; }

    /// <summary>Metres above its origin at which its name is shown.</summary>
    float HudOffset { get; }

    /// <summary>The player has set out to use it.</summary>
    void OnUsed();

    /// <summary>Makes a broken building whole, with the effects of it.</summary>
    void Repair();

    /// <param name="text">Translated already.</param>
    void ShowNotice(string text);
}
