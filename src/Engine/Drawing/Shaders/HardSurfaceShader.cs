/*
 * Shades hard surfaces, among them metal, wood and plastic, from a texture of grain and chips and
 * from the paint of each vertex. QuickVertex fits the finish parameter of CommonShaders.Vertex,
 * which calls it once normal, toEye and paint are set, and it leaves the lighting to lightVertex.
 * Fragment settles the material first (grain, plating, wear), then the light, then what the
 * surface mirrors, and ends with fog and tone mapping. The RUSTY and PLATED defines, which
 * CommonShaders.Header writes from ShaderFeatures, choose between its variants.
 */
namespace SableFen.Engine.Shaders;

/// <summary>
/// Neither source compiles alone: the text in front must declare tint and toEye and define toLight,
/// bumped, lightAt, applyFog and toneMap for the fragments, and lightVertex for the vertices. Both
/// square the gloss before turning it into hardness, but the vertices stop at 28 where the pixels
/// aim for 110, since a sharp highlight cannot be interpolated between corners: a gloss of 0.5
/// gives 8.5 in one and 33.5 in the other. The uniform fill exists only without RUSTY and plating
/// only with PLATED, so code that reads them has to stay within the same conditions.
/// </summary>
internal static class HardSurfaceShader
{
    /// <summary>For <see cref="ShaderKind.Hard"/>. The paint of a vertex is metal, gloss, choice of grain and wear.</summary>
    public const string QuickVertex =
        "void finish() { lightVertex(normalize(normal), 1.0, mix(2.0, 28.0, paint.y * paint.y)); }\n";

    /// <summary>
    /// The grain choice blends the texture's channels: paint.z of 0 takes red, 0.5 green, 1 blue,
    /// and 0.25 half red and half green. Wear adds paint.w to the chips in alpha: without rust, 0.5
    /// + 0.575 lies midway between 0.80 and 1.35 and gives 0.5, while a paint.w of 0 never wears.
    /// Plating comes before wear, so that chips show through it. A tint.a of 0.5 leaves 0.75 of the
    /// diffuse light but 0.25 of the reflections. The lamp test comes after all lighting, so that a
    /// gloss near 0 replaces the lit colour, though fog still covers it.
    /// </summary>
    public const string Fragment = """
        in vec3 normal;
        in vec2 texCoord;
        in vec4 paint;
        out vec4 result;
        uniform sampler2D texture0;
        uniform vec4 tintOfAll;
        #ifdef RUSTY
        const float rust = 1.0;
        #else
        const float rust = 0.0;
        uniform vec4 fill;
        #endif
        #ifdef PLATED
        uniform vec4 plating;
        #endif
        uniform vec3 surroundings;

        void main()
        {
            vec4 pattern = texture(texture0, texCoord);
            float grain = dot(pattern.rgb, max(1.0 - abs(paint.z * 2.0 - vec3(0.0, 1.0, 2.0)), 0.0));
            float metal = paint.x, gloss = paint.y * (0.7 + 0.6 * pattern.r);
            vec3 albedo = toLight(tint.rgb) * tintOfAll.rgb * mix(0.1 + 1.8 * grain, 0.3 + 1.4 * grain, max(metal, rust * 0.8));

        #ifdef PLATED
            // Plating covers what is smooth; wood, cloth, black plastic and bores stay.
            float plated = plating.a * step(0.32, paint.y) * step(paint.y, 0.95) * step(paint.z, 0.25) * step(0.19, metal + tint.g);
            albedo = mix(albedo, plating.rgb * min(0.15 + 2.6 * tint.g, 1.2) * (0.55 + 0.9 * grain), plated);
            metal = mix(metal, 1.0, plated);
            gloss = mix(gloss, 0.72 + 0.25 * pattern.r, plated);
        #endif

            // A soft amount of wear meets the pattern of chips, which gives it a ragged border.
            float worn = smoothstep(mix(0.80, 0.98, rust), mix(1.35, 1.16, rust), paint.w + pattern.a) * min(paint.w * 6.0, 1.0);
            vec3 bare = mix(albedo * 2.0 + 0.02, vec3(0.17 + albedo * 0.6), metal);
            albedo = mix(albedo, mix(bare, vec3(0.085, 0.032, 0.013) * (0.2 + 1.6 * pattern.r), rust), worn);
            albedo *= mix(vec3(1.0), vec3(0.62, 0.52, 0.40), rust * smoothstep(0.7, 1.1, paint.w + pattern.a)); // rust bleeds into the paint
            gloss *= 1.0 - worn * rust * 0.85;

            vec3 view = normalize(toEye);
            vec3 n = bumped(normalize(normal), grain, 0.0005 * (1.0 - gloss) * (1.0 - 0.8 * metal));
            vec3 shine;
            vec3 light = lightAt(n, view, mix(8.0, 110.0, gloss * gloss), shine);

        #ifndef RUSTY
            // What is held shows the eye its shaded side: a fill light from above the eye keeps its shapes readable.
            float facing = max(dot(n, normalize(view + vec3(0.0, 0.55, 0.0))), 0.0);
            light += vec3(1.0, 0.96, 0.9) * (fill.x * (0.25 + facing * facing));
        #endif

            // Steel is told by what it mirrors. In place of a probe: dark ground, a bright band over the horizon, the sky.
            vec3 ray = reflect(-view, n);
            float soft = mix(0.55, 0.06, gloss), band = smoothstep(-soft, soft, ray.y - 0.06) * (1.0 - 0.6 * smoothstep(0.25, 0.8, ray.y));
            vec3 around = mix(surroundings, light, 0.4);
            around = mix(around, vec3(dot(around, vec3(0.33))), 0.5) * (0.22 + 2.1 * band);
            float away = 1.0 - max(dot(n, view), 0.0), fresnel = away * away * away * away;
            vec3 mirror = mix(vec3(0.06 * gloss), albedo, metal);
            vec3 color = albedo * light * (1.0 - 0.62 * metal) * (0.5 + 0.5 * tint.a);
            color += (around * (mirror + fresnel * gloss * gloss * 0.2) + shine * (mirror * 3.0 + 0.05) * gloss) * tint.a * tint.a;
        #ifdef PLATED
            color *= mix(1.0, 0.42 + 1.5 * pow(0.5 + 0.5 * sin(ray.y * 9.0 + (ray.x + ray.z) * 7.0), 3.0), plated); // polish shows streaks
        #elif !defined(RUSTY)
            // Bright metal would clip where it mirrors the sky, and its flat faces would be plain white: it shows streaks too, except on
            // bevels too narrow for them, and its brightest tones are pressed together.
            float bright = metal * smoothstep(0.09, 0.26, dot(albedo, vec3(0.33))), phase = ray.y * 1.9 + (ray.x + ray.z) * 1.5;
            float streak = abs(fract(phase) * 2.0 - 1.0);
            streak = mix(streak * streak, 0.4, min(fwidth(phase) * 5.0, 1.0));
            color *= mix(1.0, 0.16 + 1.2 * streak, bright);
            color /= 1.0 + bright * 1.2 * max(color.r, color.g);
        #endif
            color = mix(color, toLight(tint.rgb) * (1.1 + 1.6 * (1.0 - away)), step(paint.y, 0.002)); // no gloss at all: a lamp
            result = vec4(toneMap(applyFog(color)), tintOfAll.a);
        }
        """;
}
