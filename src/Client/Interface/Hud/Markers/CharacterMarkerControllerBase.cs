using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Places;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>What floats over one character. Its parts are the <see cref="CharacterMarkerPart"/>s below it.</summary>
public abstract class CharacterMarkerControllerBase : BattleHudPart
{
    /// <summary>Metres from the player, on the ground, within which a marker is seen.</summary>
    private const float MinDistanceToPlayer = 7;

    [Authored] private CharacterMarkerFollowUi _followUi;

    /// <summary>Metres above the character's head.</summary>
    [Authored] private float _yOffset;

    private List<CharacterMarkerPart>? _parts;

    [NotAuthored]
    public GameCharacterController Character { get; private set; } = null!;

    public bool IsVisibleOnScreen => _followUi.IsVisibleOnScreen;

    /// <summary>One store's builds show no speech behind a window.</summary>
    private bool IsSpeechAllowed =>
        Manager.Settings.ConfiguredSocialType != TypeSocial.CafeBazaar || Manager.DialogsManager.GetFullscreenDialog() is null;

    private List<CharacterMarkerPart> Parts => _parts ??= Owner.Down<CharacterMarkerPart>(inactive: true);

    public void Init(GameCharacterController character, GameManager manager, BattleController battle)
    {
        Character = character;
        Init(manager, battle);
        var offset = Vector3.UnitY * (character.Model.AvatarDescription.Height + _yOffset);
        _followUi.Follow(character.Transform, offset, Hero, MinDistanceToPlayer, BattleUi.Container.MainCamera);
        foreach (var part in Parts)
            part.Init(this, manager, battle);
    }

    public void SetVisible(bool isVisible, bool isCutscene)
    {
        foreach (var part in Parts)
            part.SetVisible(part is CharacterMarkerSpeechController ? (isVisible || isCutscene) && IsSpeechAllowed : isVisible);
    }

    public void SetCutsceneCamera(Camera? camera) => _followUi.SetCutsceneCamera(camera);

    public void LateUpdateState() => _followUi.UpdatePosition();

    protected override void OnDispose()
    {
        foreach (var part in Parts)
            part.Dispose();
        _followUi.Dispose();
    }
}

/// <summary>The marker of every character but the player.</summary>
public sealed class CharacterMarkerController : CharacterMarkerControllerBase;

/// <summary>The player's marker, which isn't pooled.</summary>
public sealed class PlayerCharacterMarkerController : CharacterMarkerControllerBase;
