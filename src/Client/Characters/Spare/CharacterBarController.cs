/*
 * Tints the bar by side and shows health by replacing only the X scale of one transform, so that
 * 0.25 leaves a quarter of the width; new colours show at the next SetColor.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A health bar made of sprites in the world.</summary>
public sealed class CharacterBarController : Component
{
    [Authored] private Transform _scalerTransform;
    [Authored] private SpriteRenderer _progressSprite;

    public Color EnemyColor { get; set; }

    public Color FriendColor { get; set; }

    public void SetColor(bool isEnemy) => _progressSprite.Color = isEnemy ? EnemyColor : FriendColor;

    /// <summary>1 is full.</summary>
    public void SetHealth(float healthPercent) => _scalerTransform.LocalScale = _scalerTransform.LocalScale with { X = healthPercent };
}
