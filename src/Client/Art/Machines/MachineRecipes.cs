/*
 * Builds the rig and the mesh of a machine from its kind. Machine calls MachineRig for the same
 * kind, lays a BodyShape over that rig, lets the kind's builder fill it and turns the result into
 * a mesh. Rig and mesh are chosen by two separate switches, which must agree on each kind.
 */
using Murvel.Client.Art.People;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Meshes.Bodies;

namespace Murvel.Client.Art.Machines;

/// <summary>Rigs and meshes of machines. The two that walk upright have a person's bones and play a person's clips.</summary>
public static class MachineRecipes
{
    /// <summary>
    /// Benchmark and AbsoluteZero have no arm here and so get the biped, 3 high. A new kind would
    /// also land there, while the switch in Machine would give it the barometer's body.
    /// </summary>
    [Recipe("rig/machine")]
    public static Rig MachineRig(MachineKind kind) => kind switch
    {
        MachineKind.Tripod => SurveyMachines.TripodChassis.ToRig(),
        MachineKind.Drone => SurveyMachines.DroneChassis.ToRig(),
        MachineKind.Crawler => SurveyMachines.CrawlerChassis.ToRig(),
        MachineKind.Sentry => SurveyMachines.SentryChassis.ToRig(),
        MachineKind.Heliograph => Bosses.HeliographChassis.ToRig(),
        MachineKind.LightningGauge => Bosses.GaugeChassis.ToRig(),
        MachineKind.Barometer => Barometer.Chassis.ToRig(),
        _ => RigRecipes.Biped(height: 3, build: 2.1f, head: 0.8f),
    };

    /// <param name="expression">Only the barometer has a face.</param>
    [Recipe("mesh/machine")]
    public static Mesh Machine(MachineKind kind, Expression expression = Expression.Neutral)
    {
        // The barometer is the default arm because its builder takes the expression as well; for
        // the other kinds the expression changes nothing.
        Action<BodyShape> build = kind switch
        {
            MachineKind.Tripod => SurveyMachines.Tripod,
            MachineKind.Drone => SurveyMachines.Drone,
            MachineKind.Crawler => SurveyMachines.Crawler,
            MachineKind.Sentry => SurveyMachines.Sentry,
            MachineKind.Benchmark => Bosses.Benchmark,
            MachineKind.Heliograph => Bosses.Heliograph,
            MachineKind.LightningGauge => Bosses.LightningGauge,
            MachineKind.AbsoluteZero => Bosses.AbsoluteZero,
            _ => body => Barometer.Build(body, expression),
        };
        var shape = new BodyShape(MachineRig(kind));
        build(shape);
        return shape.ToMesh();
    }
}
