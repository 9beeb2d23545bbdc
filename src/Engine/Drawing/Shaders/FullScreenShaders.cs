/*
 * Holds the GLSL for what covers the whole screen: the sky, and the passes that turn a rendered
 * picture into the final one. At low quality EdgeBlur works on the small picture and Upscale
 * enlarges the outcome, both fed by SmallPictureVertex; at high quality PostProcess does it in one
 * pass. Sources that read ndc get it from CommonShaders.ScreenVertex. Those without a #version
 * line need CommonShaders.Header in front, for the version and for brightness or fading, and Sky
 * also needs skyAt, toneMap and fogColor declared before it. Overlay, RadialBlur and
 * SmallPictureVertex bring their own #version, which must come first, so they take no header.
 */
namespace SableFen.Engine.Shaders;

/// <summary>Full-screen passes: the sky and post-processing.</summary>
internal static class FullScreenShaders
{
    /// <summary>
    /// At night sunDirection and sunColor serve as the moon's. Its halo is built by multiplying
    /// powers: often * often * twice is the 22nd. The disc is measured where the moon's ray meets
    /// the picture plane; the divisor is held at 0.01 or more, so a moon behind the viewer lands
    /// far outside the 0.3 limit, where the glow has already faded to nothing. Adding 0.22 to ray.y
    /// keeps cloud coordinates finite at the horizon. The variable air keeps the sky from before
    /// clouds and moon, so towers hide both; far ones are drawn first, near ones over them. A
    /// townHeight of 0 leaves no towers.
    /// </summary>
    public const string Sky = """
        in vec2 ndc;
        out vec4 result;
        uniform sampler2D texture0;
        uniform vec3 skyAhead;
        uniform vec3 skyRight;
        uniform vec3 skyUp;
        uniform vec3 sunDirection;
        uniform vec3 sunColor;
        uniform float night;
        uniform float haze;
        uniform float townHeight;

        // Gables, flat roofs, and here and there a spire.
        float skyline(float angle, float width, float seed)
        {
            float place = angle * width;
            float pick = fract(sin(floor(place) * 12.9898 + seed) * 43758.5453);
            float across = abs(fract(place) - 0.5) * 2.0;
            float roof = pick < 0.7 ? (1.0 - across) * 0.45 : 0.0;
            float spire = pick > 0.90 ? max(0.0, 1.0 - across * 2.2) * 1.0 : 0.0;
            return 0.3 + 0.5 * pick * pick + roof + spire;
        }

        void main()
        {
            vec3 ray = normalize(skyAhead + skyRight * ndc.x + skyUp * ndc.y);
            vec3 color = mix(skyAt(ray), fogColor.rgb, fogColor.a * fading(max(ray.y, 0.0) * 4.0));
            if (night > 0.0 && ray.y > 0.0)
            {
                vec3 air = color;
                vec2 cloudPlace = ray.xz / (ray.y + 0.22) * 0.16;
                float cloud = textureLod(texture0, cloudPlace, 0.0).b * 0.65 + textureLod(texture0, cloudPlace * 2.7, 0.0).b * 0.35;
                float cover = smoothstep(0.40, 0.68, cloud);
                float moon = max(dot(ray, sunDirection), 0.0);
                float twice = moon * moon, wide = twice * twice * moon, often = wide * wide; // powers of 2, 5 and 10
                vec3 moonlight = sunColor * (often * often * twice * 0.22 + wide * 0.05);
                color += moonlight * (0.5 + cover) + vec3(0.030, 0.040, 0.055) * cover * smoothstep(0.0, 0.3, ray.y);

                // Measured in the plane of the picture, where it is round: beside the middle, a perspective view makes an egg of a ball.
                float away = length(sunDirection / max(dot(sunDirection, skyAhead), 0.01) - skyAhead - skyRight * ndc.x - skyUp * ndc.y);
                if (away < 0.3)
                {
                    float seas = textureLod(texture0, ray.xy * 2.6, 0.0).b;
                    float disc = (1.0 - smoothstep(0.023, 0.036, away)) * (0.7 + 1.3 * seas);
                    float dim = away / 0.3 - 1.0;
                    color += sunColor * (disc + 0.2 * dim * dim * fading(away * 14.0)) * (1.0 - cover * 0.7);
                }
                float angle = atan(ray.x, ray.z);
                float nearTowers = 0.09 * skyline(angle, 23.0, 3.0);
                float farTowers = 0.05 + 0.10 * skyline(angle, 15.0, 9.0);
                float aboveHaze = smoothstep(0.0, 0.10, ray.y) * (1.0 - haze);
                color = mix(color, air * mix(1.0, 0.60, aboveHaze), step(ray.y, farTowers * townHeight));
                color = mix(color, air * mix(1.0, 0.42, aboveHaze), step(ray.y, nearTowers * townHeight));
                color = mix(color, air, haze * fading(ray.y * 1.6));
            }
            result = vec4(toneMap(color), 1.0);
        }
        """;

    /// <summary>A picture as it is.</summary>
    public const string Overlay = """
        #version 330
        in vec2 ndc;
        out vec4 result;
        uniform sampler2D texture0;
        void main() { result = texture(texture0, ndc * 0.5 + 0.5); }
        """;

    /// <summary>
    /// The picture smeared outwards from the middle, to be put over it: nothing in the middle, most of it at the edges. Two passes, the
    /// second with steps as long as the first one's whole way, take as many samples as their numbers multiplied.
    /// </summary>
    public const string RadialBlur = """
        #version 330
        in vec2 ndc;
        out vec4 result;
        uniform sampler2D texture0;
        uniform float pace;
        uniform float isLast;

        void main()
        {
            const int samples = 5;
            vec2 spot = ndc * 0.5 + 0.5, offset = spot - 0.5;
            vec3 sum = vec3(0.0);
            for (int i = 0; i < samples; i++) sum += textureLod(texture0, spot - offset * (pace * float(i)), 0.0).rgb;
            float share = mix(1.0, clamp(length(offset) * 2.5, 0.0, 1.0) * 0.92, isLast);
            result = vec4(sum * (share / float(samples)), share);
        }
        """;

    /// <summary>
    /// Shared by EdgeBlur and PostProcess, and in need of brightness from the header. Here
    /// fromCentre runs from -0.5 to 0.5 on both axes, so callers must take the half off a texture
    /// coordinate first. A corner has a squared distance of 0.5 and keeps 1 - 0.5 * 0.55 = 0.725 of
    /// its light. With darkEnds at 1, the top edge loses a further 0.15 * 3.6 = 0.54 and the bottom
    /// edge 0.217 * 3.2 = 0.69, while the band between -0.283 and 0.35 loses nothing. PostProcess
    /// adds bloom before the call, so the glow is darkened and greyed along with the rest.
    /// </summary>
    private const string Finish = """
        // Vignette, dark ends, and colours that fade to grey.
        vec3 finished(vec3 color, vec2 fromCentre, float grey, float darkEnds)
        {
            color *= 1.0 - dot(fromCentre, fromCentre) * 0.55;
            color *= 1.0 - darkEnds * max(max(fromCentre.y - 0.35, 0.0) * 3.6, max(-fromCentre.y - 0.283, 0.0) * 3.2);
            return mix(color, vec3(brightness(color)) * 0.9, grey);
        }

        """;

    /// <summary>
    /// For the two passes of the low quality. A software renderer spends less on what the corners hand on than on uniforms, and on
    /// interpolation without perspective.
    /// </summary>
    public const string SmallPictureVertex = """
        #version 330
        layout(location = 0) in vec3 vertexPlace;
        uniform sampler2D texture0;
        uniform float grey;
        uniform float darkEnds;
        noperspective out vec2 fromCentre;
        noperspective out vec2 place; // in the texture's pixels, from the middle of the first
        flat out ivec2 last;
        flat out float greyness;
        flat out float endDarkness;

        void main()
        {
            fromCentre = vertexPlace.xy * 0.5;
            place = (fromCentre + 0.5) * vec2(textureSize(texture0, 0)) - 0.5;
            last = textureSize(texture0, 0) - 1;
            greyness = grey;
            endDarkness = darkEnds;
            gl_Position = vec4(vertexPlace.xy, 1.0, 1.0);
        }
        """;

    /// <summary>
    /// Blurs edges along themselves, while the picture is small: it costs little there, and leaves the upscaling fewer steps. All else
    /// that changes colours is done here for the same reason.
    /// </summary>
    public const string EdgeBlur =
        Finish
        + """
            noperspective in vec2 fromCentre;
            flat in ivec2 last;
            flat in float greyness;
            flat in float endDarkness;
            out vec4 result;
            uniform sampler2D texture0;

            float brightnessAt(ivec2 place) { return brightness(texelFetch(texture0, place, 0).rgb); }

            void main()
            {
                ivec2 here = ivec2(gl_FragCoord.xy), low = max(here - 1, 0), high = min(here + 1, last);
                vec3 middle = texelFetch(texture0, here, 0).rgb;
                float nw = brightnessAt(low), ne = brightnessAt(ivec2(high.x, low.y));
                float sw = brightnessAt(ivec2(low.x, high.y)), se = brightnessAt(high), m = brightness(middle);
                vec2 along = vec2((sw + se) - (nw + ne), (nw + sw) - (ne + se)), reach = abs(along);
                ivec2 next = reach.x > reach.y ? ivec2(1, 0) : ivec2(0, 1);
                vec3 before = texelFetch(texture0, max(here - next, 0), 0).rgb;
                vec3 after = texelFetch(texture0, min(here + next, last), 0).rgb;
                vec3 beyond = texelFetch(texture0, max(here - 2 * next, 0), 0).rgb + texelFetch(texture0, min(here + 2 * next, last), 0).rgb;

                // What is plainly brighter or darker than both belongs to a letter or a lattice, and keeps most of itself. Specks in an
                // outline look the same, and would stand out like stitches if they kept all.
                float rise = brightness(before) - m, fall = m - brightness(after), both = rise + fall;
                bool isEdge = rise * fall >= -0.1 * both * both;
                float reduce = max((nw + ne + sw + se) * 0.03, 0.008);

                // Negative away from edges: that sharpens what the enlargement will soften.
                float slant = max(reach.x, reach.y) / (min(reach.x, reach.y) + reduce) * 0.35 - 0.3;
                float share = isEdge ? clamp(slant, -0.2, 0.8) : clamp(slant, 0.0, 0.2);
                result = vec4(finished(mix(middle, (before + after + beyond) * 0.25, share), fromCentre, greyness, endDarkness), 1.0);
            }
            """;

    /// <summary>
    /// Enlarges the small picture. Of the four pixels around, the diagonal that is more alike is joined, and colours are interpolated
    /// within the triangles on either side: so edges stay straight that a bilinear lookup would make steps of.
    /// </summary>
    public const string Upscale = """
        noperspective in vec2 place;
        flat in ivec2 last;
        out vec4 result;
        uniform sampler2D texture0;

        void main()
        {
            vec2 inside = clamp(place, vec2(0.0), vec2(last) - 0.001), share = fract(inside);
            ivec2 low = ivec2(inside);
            vec3 a = texelFetch(texture0, low, 0).rgb, b = texelFetch(texture0, low + ivec2(1, 0), 0).rgb;
            vec3 c = texelFetch(texture0, low + ivec2(0, 1), 0).rgb, d = texelFetch(texture0, low + 1, 0).rgb;
            bool isFalling = abs(brightness(b - c)) < abs(brightness(a - d));
            float beyond = isFalling ? max(share.x + share.y - 1.0, 0.0) : min(share.x, share.y);
            result = vec4(a + (b - a) * share.x + (c - a) * share.y + (a - b - c + d) * beyond, 1.0);
        }
        """;

    /// <summary>For the high quality: FXAA, bloom, vignette, and colours that fade to grey.</summary>
    public const string PostProcess =
        Finish
        + """
            in vec2 ndc;
            out vec4 result;
            uniform sampler2D texture0;
            uniform vec2 texel;
            uniform float bloom;
            uniform float grey;
            uniform float darkEnds;

            vec3 pixelAt(vec2 spot, vec2 offset) { return texture(texture0, spot + offset * texel).rgb; }

            vec3 smoothed(vec2 spot)
            {
                vec3 middle = pixelAt(spot, vec2(0.0));
                float nw = brightness(pixelAt(spot, vec2(-1.0, -1.0))), ne = brightness(pixelAt(spot, vec2(1.0, -1.0)));
                float sw = brightness(pixelAt(spot, vec2(-1.0, 1.0))), se = brightness(pixelAt(spot, vec2(1.0, 1.0)));
                float m = brightness(middle);
                float low = min(m, min(min(nw, ne), min(sw, se))), high = max(m, max(max(nw, ne), max(sw, se)));
                if (high - low < max(0.05, high * 0.16)) return middle;
                vec2 along = vec2((sw + se) - (nw + ne), (nw + sw) - (ne + se));
                float reduce = max((nw + ne + sw + se) * 0.03, 0.008);
                along = clamp(along / (min(abs(along.x), abs(along.y)) + reduce), -4.0, 4.0);
                vec3 tight = 0.5 * (pixelAt(spot, along * -0.167) + pixelAt(spot, along * 0.167));
                vec3 wide = tight * 0.5 + 0.25 * (pixelAt(spot, along * -0.5) + pixelAt(spot, along * 0.5));
                float b = brightness(wide);
                return b < low || b > high ? tight : wide;
            }

            void main()
            {
                vec2 spot = ndc * 0.5 + 0.5;
                vec3 bleed = textureLod(texture0, spot, 4.0).rgb + textureLod(texture0, spot, 5.5).rgb;
                vec3 color = smoothed(spot) + max(bleed * 0.5 - 0.55, 0.0) * bloom;
                result = vec4(finished(color, spot - 0.5, grey, darkEnds), 1.0);
            }
            """;
}
