using System.Numerics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>What a node does when it is placed.</summary>
public abstract class GenNodeComponent(GenNode node)
{
    public GenNode Node { get; } = node;

    public static GenNodeComponent Builder(RawNode descrNode, GenNode parentNode, GenNodesDatabase genNodesDatabase) =>
        descrNode.GetString("type") switch
        {
            "simple" => new GenItem(descrNode, parentNode),
            "loot" => new LootGenItem(descrNode, parentNode),
            "avatar" => new AvatarGenItem(descrNode, parentNode),
            "building" => new BuildingGenItem(descrNode, parentNode),
            "entrance" => new EntranceGenItem(descrNode, parentNode),
            "light_decor" => new LightGenItem(descrNode, parentNode),
            "point_of_interest" => new PointOfInterestGenItem(descrNode, parentNode),
            "route" => new RouteGenItem(descrNode, parentNode),
            "spirit_cave_altar" => new SpiritCaveAltarGenItem(descrNode, parentNode),
            "spirit_cave_door" => new SpiritCaveDoorGenItem(descrNode, parentNode),
            "target_trigger" => new TargetTriggerGenItem(descrNode, parentNode),
            "target_receiver" => new TargetReceiverGenItem(descrNode, parentNode),
            "tmp_point" => new TempGenPoint(descrNode, parentNode),
            "voronoi" => new VoronoiGenLayer(descrNode, parentNode, genNodesDatabase),
            "voronoi_ch" => new VoronoiGenLayerChild(descrNode, parentNode),
            "cave" => new CaveGenLayer(descrNode, parentNode),
            "cave_ch" => new CaveGenLayerChild(parentNode),
            "tiles" => new TilesGenLayer(descrNode, parentNode),
            "tiles_ch" => new TilesGenLayerChild(descrNode, parentNode),
            "noise" => new NoiseGenLayer(descrNode, parentNode),
            "noise_ch" => new NoiseGenLayerChild(descrNode, parentNode),
            "points" => new PointsGenLayer(descrNode, parentNode),
            "points_ch" => new PointsGenLayerChild(descrNode, parentNode),
            "along_line" => new AlongLineGenLayer(descrNode, parentNode),
            "along_line_ch" => new AlongLineGenLayerChild(parentNode),
            "lake_tmp_points" => new LakeTmpPointsGenLayer(descrNode, parentNode),
            "lake_tmp_points_ch" => new LakeTmpPointsGenLayerChild(parentNode),
            "place" => new PlaceGenLayer(descrNode, parentNode),
            "place_ch" => new PlaceGenLayerChild(descrNode, parentNode),
            "ref" => new RefGenLayer(descrNode, parentNode),
            "ref_ch" => new RefGenLayerChild(parentNode),
            var type => throw new NotSupportedException($"unknown type of generation component: '{type}'"),
        };

    public void Place(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        ctx.Path.Add(this);
        InnerPlace(ctx, scale, pos, rot, uniqueId);
        ctx.Path.RemoveAt(ctx.Path.Count - 1);
    }

    public void Validate(ILocationValidationContext ctx)
    {
        ctx.TracePush(this);
        InnerValidate(ctx);
        ctx.TracePop();
    }

    protected virtual void InnerPlace(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
    }

    protected virtual void InnerValidate(ILocationValidationContext ctx)
    {
    }
}
