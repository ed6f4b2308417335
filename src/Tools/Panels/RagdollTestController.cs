/*
 * Tries out ragdolls on the bodies found below this component's owner. OnStart collects bodies and
 * weapons once, stands the bodies up and creates a RuntimeCheatsHost with this component as its
 * one open panel; from then on the panel's lines and buttons lead to Throw, SetPoses and GetUp.
 * The sliders only fill fields: OnUpdate carries the time scale over to the stage, and Throw reads
 * the blow's index.
 */
using Murvel.Client.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Tools.Panels;

/// <summary>Throws all bodies of the scene with one of its weapons, lays them down as the dead lie, and has them get up again.</summary>
public sealed class RagdollTestController : Component, IDebugPanel
{
    [Authored] private float _timeScale = 1;
    [Authored] private Color _ambientColor = Color.Parse("#9cb4cc");
    [Authored] private Color _rimColor = Color.Parse("#80705c");

    private List<CharacterSkeletonContainer> _bodies = [];
    private List<EquipmentController> _weapons = [];
    private RuntimeCheatsHost? _host;
    private int _weaponAnimationIndex;

    public string Name => "ragdolls";

    public void Draw(PanelGui gui)
    {
        _timeScale = gui.Slider("time", _timeScale, 0.05f, 1);
        // The cast cuts the slider's position down: 2.7 gives blow 2, and 4 is reached only at the
        // very end.
        _weaponAnimationIndex = (int)gui.Slider("blow", _weaponAnimationIndex, 0, 4);
        foreach (var weapon in _weapons)
        {
            if (gui.Line(weapon.Owner.Name))
                Throw(weapon);
        }

        using (gui.Row())
        {
            if (gui.Button("lie down"))
                SetPoses();
            if (gui.Button("get up"))
                GetUp();
        }
    }

    public void Throw(EquipmentController weapon)
    {
        // Bodies may still lie from an earlier blow, so each throw starts from animated bodies
        // with their ragdolls off.
        GetUp();
        weapon.SetAnimationIndex(_weaponAnimationIndex);
        foreach (var body in _bodies)
        {
            body.Animator.Enabled = false;
            body.RagdollController!.AddWeaponImpulse(weapon, weapon.Transform.Position, isGhost: false);
        }

        Stage.Log.Info("Attacked by " + weapon.Owner.Name);
    }

    public void SetPoses()
    {
        foreach (var body in _bodies)
        {
            body.Animator.Enabled = false;
            body.RagdollController!.DisableRagdoll();
            body.RagdollController.SetDeathPose(respawnPose: true, body.Transform.Position);
        }
    }

    public void GetUp()
    {
        foreach (var body in _bodies)
        {
            body.RagdollController!.DisableRagdoll();
            body.Animator.Enabled = true;
        }
    }

    protected override void OnStart()
    {
        // Bodies without a ragdoll are left out here, which is what lets the other methods use
        // RagdollController without a null check.
        _bodies = Owner.Down<CharacterSkeletonContainer>().FindAll(static body => body.RagdollController is not null);
        _weapons = Owner.Down<EquipmentController>();
        GetUp();
        _host = RuntimeCheatsHost.Create(Stage, [this], this);
    }

    protected override void OnUpdate()
    {
        Stage.Time.Scale = _timeScale;
        Stage.Rendering.Ambient = (_ambientColor, _rimColor);
    }

    protected override void OnDestroy()
    {
        // The time scale belongs to the stage and would outlast this component, so a slowed stage
        // is set back to normal speed.
        Stage.Time.Scale = 1;
        _host?.Remove();
    }
}
