/*
 * Gives a save its first fog of war: for locations the player has visited, it stores a prepared
 * map of what is already revealed. The prepared maps sit in a table keyed by location id, and Run
 * goes through that table, not through the visited locations. A visited location without a row in
 * the table therefore gets no entry from here.
 */
using Murvel.Shared.Migrations.Editing;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Migrations;

/// <summary>The map hides what has not been seen. Locations that players knew before stay as open as their roads make them.</summary>
public sealed class Migration70_FogOfWar : Migration
{
    /// <summary>Which parts of a location's map can be seen, as the save packs its bits.</summary>
    private static readonly OrderedDictionary<string, string> _revealedMapsTable = new()
    {
        ["home"] =
            "N+3ON /SN -U Q1OB] Q O'S#U6e%_5g a5g a7e a7w8y7x7x7x7x7x7w8w7x7x7x7y6y7x6x7w7z5{3|3|3z5z4{4{4z6z5z7f `9O O Q)O O)WN +SN /ON+7",
        ["mur_loc_farm_region_1_field"] =
            "N*CO?S9S;Y#O/W9` O O O O%X8j#Y5z5z5z5z6x7x8w7x7x7y5z3|3{4{4{5z5z5z5{4{4{4{4{5z5z5y5x7y6y6y6y6y5z5y6T U Y O O O O%O9Q%O'O O#ON+E",
        ["mur_loc_farm_region_1_lake"] =
            "N.-O'O Q-O Q?S#W#S W;v8w8w8w8x7x7x6x7x7w8w9v8w8w8w8x5z5z5z5z6y7x7x8v9w8w8w8w8w9w8w8Z O%d9W+S#W=U-O&SBO O7QN,I",
        ["mur_loc_farm_region_1_forest"] =
            "N* ON /S O#O;O9[7S7['Q%Q$T5` O T!T!U5z5z6y7x7x7x6y6z5{4|3|3|4{4{5y7w9s;t9v9u:v8w7y6y6y6y6y6y6y7w7w8u:s<k#Q?`#SIQ T*ON #QN*?",
        ["mur_loc_farm_region_1_foothill"] =
            "N, QAO O%S-T>U!V+T>d O$U=s<u:v;t;u:v9v9v9v8w7x7y6z5z7x7v9u9u9w8x7x7x7w9v9u:u:u:q O<q>oA^ O YEU O O'Q QIO ON0-",
        ["mur_loc_farm_region_1_plateau"] =
            "N+5Q ON ,X#QMO hCn Q O O9x7x7x7z5z5z6y6y6x7v9w8x7x9v:t<s=r<s<r<s<q>p?r=t:u:u:u:t;t;u:u<j W=O Q#O O V(UIU*TKO O-QN,G",
        ["mur_loc_farm_region_1_canyon"] =
            "N*'O ON -U%O'Q Q O=Q W U#`5f!c3|3|3{4{4{4{4{5y6x7w8y7z4{4{4{4{4{4|3|3|4y5z5z5z5y6y7x7x7w8x7x7x7x7x7k Q V8U#O ](T:O+S#Q+QN+3",
        ["mur_loc_farm_region_1_island"] =
            "N*)ON /S3S=Z&O Q%W:[$V$Y8] Y#Y7x7w8x8w:u;s<q>q>r;v8y6y6z5z6y6x7w9v8w8u:u:s<t;v8w8w8w8v:u:v:u<s@^ Q ZDQ#Q+VN ,SN /ON+5",
        ["mur_loc_farm_region_1_coastline"] =
            "N,#ON -WIO O O'[CY#`=O!p:u8w7x7x7w8w8x7x7x7x7x7x9v8x7x7x8w8w8v9v9t;s;t;u:u8w8w7x7y6y7x8W b X:O Q%O O Y%O TJO O Q)SN /ON+5",
        ["mur_loc_special_arena"] =
            "N:MON /S ON *XN '[N #^ O O O O OFkDlClBnAnAnBlClEjGY O O O O O OIWN +O QN<;",
    };

    public override void Run(RawNode data)
    {
        var player = data.TryGetNode("player");
        var visited = player.TryGetNode("visited_locations");
        // The node is made even if no location qualifies, so the save has a fog_of_war node after
        // this step in either case.
        var fog = player.TryGetNode("navigation_map").GetOrCreateNode("fog_of_war");
        foreach ((string location, string revealedMap) in _revealedMapsTable)
        {
            // Both conditions matter: unvisited places must stay hidden, and fog that the save
            // already records must not be overwritten. With home and the lake visited and fog
            // present for home alone, just the lake gets a map.
            if (visited.ContainsKey(location) && !fog.ContainsKey(location))
                fog[location] = new RawNode { ["revealed_map"] = revealedMap };
        }
    }
}
