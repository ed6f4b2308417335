using Murvel.Client.Interface;

namespace Murvel.Client.Characters;

/// <summary>A use target whose behaviour trees are told when somebody uses it.</summary>
public interface IUseTargetBehaviorDesignerConsumer
{
    BehaviorDesignerIntegrationObject? BehaviorTrees { get; }

    /// <summary>The use button's picture, one of <see cref="UseSprites"/>.</summary>
    int UseSprite => 0;

    /// <summary>A picture of its own in place of that.</summary>
    string? UseSpritePath => null;

    /// <summary>Whether the player may use it.</summary>
    void SetUseInteract(bool enabled);

    void SetUseSprite(int sprite);

    void SetUseSpritePath(string? path);
}
