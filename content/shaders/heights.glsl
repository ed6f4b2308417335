// The height of the location's terrain; 0 where there is none.
uniform sampler2D _HeightMap;
uniform vec4 _HeightMap_ST;
uniform vec4 _HeightMapData;            // x: metres for the whole range of the map, y: the height of its 0

float groundHeight(vec2 place) {
    return textureLod(_HeightMap, place * _HeightMap_ST.xy + _HeightMap_ST.zw, 0.0).r * _HeightMapData.x + _HeightMapData.y;
}
