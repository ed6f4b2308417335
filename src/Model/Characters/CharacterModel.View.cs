using System.Diagnostics.CodeAnalysis;

namespace Murvel.Model.Characters;

/// <content>What the character asks of its body in the scene.</content>
public sealed partial class CharacterModel
{
    /// <summary>Raised with the id of the tool to hold.</summary>
    public event Action<string?>? ToolSet;

    /// <summary>Raised with the id of the animation to play.</summary>
    public event Action<string>? AnimateView;

    public event Action? StopActionAnimation;

    /// <summary>Raised with true on entering and false on leaving.</summary>
    public event Action<bool, ClosedVolumeType>? OnEnterClosedVolume;

    public event Action<float>? OnModelScaleChanged;

    public float ModelScale { get; private set; } = 1;

    /// <summary>Whether it is drawn with the player's looks.</summary>
    public bool UsePlayersCustomization => AvatarView is { Customization: not null, UsePlayersCustomization: true };

    public void CallSetTool(string? tool) => ToolSet?.Invoke(tool);
    public void CallAnimation(string animationId) => AnimateView?.Invoke(animationId);
    public void CallStopActionAnimation() => StopActionAnimation?.Invoke();
    public void CallEnterClosedVolume(bool enter, ClosedVolumeType type) => OnEnterClosedVolume?.Invoke(enter, type);

    public bool GetRandomAvatarPhrase([NotNullWhen(true)] out string? phrase)
    {
        var phrases = AvatarView.Phrases;
        phrase = phrases.Count == 0 ? null : phrases[_world.Randoms.EngineRange(0, phrases.Count)];
        return phrase != null;
    }

    public void SetModelScaleFromStatusEffect(float scale)
    {
        if (CharacterMath.Approximately(scale, ModelScale))
            return;

        ModelScale = scale;
        OnModelScaleChanged?.Invoke(scale);
    }

    public void ResetModelScaleFromStatusEffect() => SetModelScaleFromStatusEffect(1);
}
