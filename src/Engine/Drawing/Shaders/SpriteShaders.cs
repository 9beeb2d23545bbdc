namespace SableFen.Engine.Shaders;

/// <summary>Billboards, and what is laid on walls and ground.</summary>
internal static class SpriteShaders
{
    /// <summary>Premultiplied alpha: additive sprites have an alpha of 0.</summary>
    public const string Sprite = """
        #version 330
        in vec2 texCoord;
        in vec4 color;
        in float fog;
        out vec4 result;
        uniform sampler2D texture0;
        uniform vec3 haze;
        void main()
        {
            vec4 texel = texture(texture0, texCoord);
            float cover = texel.a * color.a;
            result = vec4(mix(texel.rgb * color.rgb * texel.a, haze * cover, fog), cover);
        }
        """;

    /// <summary>
    /// Soft particles: a cloud is as deep as it is wide, so it thins out towards what it is drawn in front of. A flat sprite that stands in
    /// a wall would end there in a line.
    /// </summary>
    public const string SoftSprite = """
        #version 330
        in vec2 texCoord;
        in vec4 color;
        in vec2 hardness;
        in float fog;
        out vec4 result;
        uniform sampler2D texture0;
        uniform sampler2D sceneDepth;
        uniform float endlessDepth;
        uniform int depthScale;
        uniform vec3 haze;
        void main()
        {
            float depth = texelFetch(sceneDepth, ivec2(gl_FragCoord.xy) * depthScale, 0).r;
            float gap = ((gl_FragCoord.z - endlessDepth) / (depth - endlessDepth) - 1.0) / gl_FragCoord.w; // metres along the view
            gap = depth > endlessDepth ? 1e6 : gap; // Another camera's picture, over which this one is drawn.
            vec4 texel = texture(texture0, texCoord);
            float shown = texel.a * clamp(min(gap * hardness.x, hardness.y), 0.0, 1.0);
            float cover = shown * color.a;
            result = vec4(mix(texel.rgb * color.rgb * shown, haze * cover, fog), cover);
        }
        """;

    /// <summary>
    /// Flat on a wall or floor, but only where that is seen: colliders are boxes, and reach past what they stand for. What the depth
    /// buffer has there must lie near the plane of the mark, and face the same way where it is not right on it. A mark is blended as a factor
    /// of what is there, so it lies in the same light and shade, unless it covers that.
    /// </summary>
    public const string Mark = """
        #version 330
        in vec2 texCoord;
        in vec4 color;
        in vec2 hardness; // how far off the plane, in metres
        in float fog;
        in vec3 place;
        out vec4 result;
        uniform sampler2D texture0;
        uniform sampler2D sceneDepth;
        uniform float endlessDepth;
        uniform vec3 eye;
        uniform float covers; // 1 for marks with a colour of their own
        const float MostBehind = 0.6; // Along the line of sight, which may stay near the plane for long.
        const float Rough = 0.08; // So near, sleepers and setts may slope as they like.
        const float LeastAlike = 0.5;
        const float Paler = 0.3; // Marks that overlap multiply: brighter ones burn out on pale concrete.
        void main()
        {
            float depth = texelFetch(sceneDepth, ivec2(gl_FragCoord.xy), 0).r;
            vec3 seen = eye + (place - eye) * (gl_FragCoord.z - endlessDepth) / (depth - endlessDepth);
            vec3 plane = normalize(cross(dFdx(place), dFdy(place)));
            vec3 face = normalize(cross(dFdx(seen), dFdy(seen)));
            float above = dot(seen - place, plane) * sign(dot(eye - place, plane));
            bool isNear = abs(above) < hardness.x && (above > 0.0 || distance(seen, place) < MostBehind);
            bool isThere = isNear && (abs(above) < Rough || abs(dot(face, plane)) > LeastAlike);
            vec4 texel = texture(texture0, texCoord);
            float cover = texel.a * (1.0 - fog);
            if (!isThere || cover == 0.0) discard; // Half has no exact value in eight bits.
            if (covers > 0.5)
            {
                result = vec4(texel.rgb * color.rgb, color.a) * cover;
                return;
            }
            vec3 change = texel.rgb * color.rgb / max(color.a, 0.001);
            change = min(change, 0.5 + (change - 0.5) * Paler);
            result = vec4(mix(vec3(0.5), change, cover * color.a), 0.5);
        }
        """;

    /// <summary>
    /// The contact shadow of a foot or a body, on what the depth buffer has there, be it a slope, a step or a kerb. Where the ground
    /// rises, only level faces count, or the shadow would climb the figure's legs; where it falls, the shadow stays at the feet, which don't
    /// follow it down either. It covers that with what a black figure would look like there: the fog before it is no darker for a shadow
    /// on the ground.
    /// </summary>
    public const string GroundShade = """
        #version 330
        in vec2 texCoord; // the direction of the longer radius, over its length
        in vec4 color; // red: the other radius compared with it; alpha: how dark it is in the middle
        in vec2 hardness; // the middle, seen from above
        in vec3 air;
        in vec3 place;
        out vec4 result;
        uniform sampler2D sceneDepth;
        uniform float endlessDepth;
        uniform vec3 eye;
        const float Relief = 0.09; // Metres: setts, sleepers and snow, and the soles themselves.
        const float Steepest = 0.5; // Stairs.
        const float Lowest = 0.4;
        void main()
        {
            float depth = texelFetch(sceneDepth, ivec2(gl_FragCoord.xy), 0).r;
            vec3 seen = eye + (place - eye) * (gl_FragCoord.z - endlessDepth) / (depth - endlessDepth);
            vec3 face = cross(dFdx(seen), dFdy(seen));
            float above = seen.y - place.y;
            vec2 offset = (above > 0.0 ? seen.xz : place.xz) - hardness;
            vec2 off = vec2(dot(offset, texCoord), (offset.y * texCoord.x - offset.x * texCoord.y) / color.r);
            float inside = max(0.0, 1.0 - length(off));
            float most = abs(face.y) > 0.8 * length(face) ? Relief + Steepest * length(offset) : Relief;
            float there = clamp(above > 0.0 ? 3.0 - 3.0 * above / most : 1.0 + above / Lowest, 0.0, 1.0);
            float shade = inside * inside * (3.0 - 2.0 * inside) * there * color.a;
            result = vec4(air, 1.0) * shade;
        }
        """;

    /// <summary>To be compiled as for figures, which stand in less fog than the ground.</summary>
    public const string GroundShadeVertex = """
        layout(location = 0) in vec3 vertexPlace;
        layout(location = 1) in vec2 vertexTexCoord;
        layout(location = 2) in vec4 vertexColor;
        layout(location = 3) in vec2 vertexHardness;
        uniform mat4 camera;
        uniform vec3 eye;
        out vec2 texCoord;
        out vec4 color;
        out vec2 hardness;
        out vec3 air;
        out vec3 place;
        void main()
        {
            texCoord = vertexTexCoord;
            color = vertexColor;
            hardness = vertexHardness;
            place = vertexPlace;
            air = toneMap(fogAt(eye - vertexPlace).rgb);
            gl_Position = camera * vec4(vertexPlace, 1.0);
        }
        """;

    public const string Vertex = """
        #version 330
        layout(location = 0) in vec3 vertexPlace;
        layout(location = 1) in vec2 vertexTexCoord;
        layout(location = 2) in vec4 vertexColor;
        layout(location = 3) in vec2 vertexHardness;
        uniform mat4 camera;
        uniform vec3 eye;
        uniform float fogDensity;
        out vec2 texCoord;
        out vec4 color;
        out vec2 hardness;
        out float fog;
        out vec3 place;
        void main()
        {
            texCoord = vertexTexCoord;
            color = vertexColor;
            hardness = vertexHardness;
            place = vertexPlace;
            fog = 1.0 - exp(-pow(length(vertexPlace - eye) * fogDensity, 1.6));
            gl_Position = camera * vec4(vertexPlace, 1.0);
        }
        """;
}
