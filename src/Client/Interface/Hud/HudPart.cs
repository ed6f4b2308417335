using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>A view that shows one game from its <see cref="Init"/> until its <see cref="Dispose"/>.</summary>
public abstract class HudPart : ControllerBase
{
    private bool _isAllowed = true;
    private bool _isWanted = true;

    protected bool IsInited { get; private set; }

    protected GameManager Manager { get; private set; } = null!;

    protected World World { get; private set; } = null!;

    protected References References => World.References;

    protected Player Player => World.Player;

    /// <summary>The player's own character.</summary>
    protected CharacterModel Hero => World.Player.Character;

    /// <summary>Seconds of the server's clock.</summary>
    protected double Now => World.TsNow.Now;

    /// <summary>The player is in the middle of something that must not be interrupted.</summary>
    protected bool IsHeroBusy => Hero.Actions.Peek() is { Unbroken: true } or { BlockUi: true };

    /// <summary>The player can't act by their own will at the moment.</summary>
    protected bool IsHeroHeld =>
        Hero.States is { Cinematic.Activated: true } or { Knockdown.Activated: true } or { Stun.Activated: true }
            or { Stasis.Activated: true } or { Dragbox.Activated: true };

    public void Init(GameManager manager)
    {
        (Manager, World) = (manager, manager.World ?? throw new InvalidOperationException("no game is running"));
        IsInited = true;
        OnInit();
    }

    public void Dispose()
    {
        if (!IsInited)
            return;
        OnDispose();
        IsInited = false;
        StopAll();
        EndListening();
    }

    /// <summary>Lets the tutorial, or whoever else holds the part, hide it whatever it has to show.</summary>
    public void SetAllowed(bool allowed)
    {
        _isAllowed = allowed;
        ShowOrHide();
    }

    /// <summary>Whether the part has something to show; it is seen when that is allowed as well.</summary>
    protected void SetWanted(bool wanted)
    {
        _isWanted = wanted;
        ShowOrHide();
    }

    protected virtual void OnInit()
    {
    }

    /// <summary>For what there is besides listeners and routines, which end by themselves.</summary>
    protected virtual void OnDispose()
    {
    }

    protected Sprite? SpriteOf(string? name) => Stage.Assets.GetSprite(name);

    private void ShowOrHide() => Owner.SetActive(_isAllowed && _isWanted);
}
