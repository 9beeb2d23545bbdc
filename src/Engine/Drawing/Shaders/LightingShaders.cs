/*
 * Holds the GLSL text that lights, fogs and tone-maps surfaces, in pieces to be joined into whole
 * shaders. At high quality the fragment does the work: lightAt in PixelLight sums the sun, the
 * sky, the lamps through lampAt, and the torch, and applyFog calls fogAt. At low quality
 * lightVertex does most of it for each vertex and hands the sums on in steadyLight, steadyShine,
 * toTorch and fog, which InterpolatedLight reads. PixelLight and InterpolatedLight define the same
 * functions, so a surface shader can be written once against either, but one shader cannot hold
 * both. GLSL wants a function declared before its use, so a piece must come after those that it
 * calls.
 */
namespace SableFen.Engine.Shaders;

/// <summary>
/// Atmosphere: fogAt returns the air's colour already multiplied by its share, with the share of
/// light let through in alpha, so fogging is only color * a + rgb. At high quality a thickness of 1
/// lets exp(-1), or 0.37, through. The fog's colour is skyAt in the direction of the place, drawn
/// towards fogColor by that one's alpha; a change to the sky thus changes distant surfaces too. The
/// glow goes with the tenth power of the cosine to glowAim: at 0.9 it is down to 0.35. In toneMap
/// the exposure comes first, because the curve is not linear: 1.0 comes out as 0.80 before toGamma.
/// </summary>
internal static class LightingShaders
{
    /// <summary>Sky, fog and ACES tone mapping. The fog takes the colour of the sky behind it, so nothing ends in a hard edge.</summary>
    public const string Atmosphere = """
        uniform vec3 skyLow;
        uniform vec3 skyHigh;
        uniform vec3 glow;
        uniform vec3 glowAim;
        uniform vec4 fogColor;
        uniform float fogDensity;
        uniform float exposure;

        vec3 skyAt(vec3 direction)
        {
            float up = max(direction.y, 0.0);
            vec3 color = mix(skyHigh, skyLow, fading(up * 3.5));
            float streetEnd = max(dot(direction, glowAim), 0.0), twice = streetEnd * streetEnd, often = twice * twice;
            return color + glow * (often * often * twice * fading(up * 6.0));
        }

        // What the air between the eye and a place adds, and the share of the light that it lets through.
        vec4 fogAt(vec3 toEye)
        {
            float far = length(toEye), thick = far * fogDensity;
        #ifdef SKINNED
            thick *= 0.75; // targets stand out of the fog sooner than what is around them
        #endif
        #ifdef DETAILED
            float clear = exp(-pow(thick, 1.6));
        #else
            float clear = fading(thick * sqrt(thick));
        #endif
            return vec4(mix(skyAt(toEye / -far), fogColor.rgb, fogColor.a) * (1.0 - clear), clear);
        }

        vec3 toneMap(vec3 color)
        {
            color *= exposure;
            color = color * (2.51 * color + 0.03) / (color * (2.43 * color + 0.59) + 0.14);
            return toGamma(clamp(color, 0.0, 1.0));
        }

        """;

    /// <summary>Point lights: evaluated for each pixel at high quality, for each vertex at low.</summary>
    public const string Lamps = """
        uniform vec3 sunDirection;
        uniform vec3 sunColor;
        uniform vec3 skyLight;
        uniform vec3 groundLight;
        uniform vec4 lampPlace[6];
        uniform vec4 lampColor[6];

        // Dynamic lights come first, and unused slots are black. A loop of constant length is unrolled, which is faster for vertices;
        // the long shaders of the high quality would take twice as long to compile, and draw no faster.
        #ifdef DETAILED
        uniform int lamps;
        #elif defined(BAKED) && !defined(SHARP)
        const int lamps = 2;
        #else
        const int lamps = 4;
        #endif

        // w is 1 for static lamps, and -1 for broad lights, which leave no highlights.
        float glossOf(int i) { return 1.0 + min(lampColor[i].w, 0.0); }

        // The light that arrives, and what of it counts as diffuse: baked surfaces have that of the static lamps already.
        vec3 lampAt(int i, vec3 place, out vec3 toLamp, out float diffuse)
        {
            vec3 offset = lampPlace[i].xyz - place;
            float squared = dot(offset, offset);
            toLamp = offset * inversesqrt(squared);
            // w is 1 for lamps that shine down only, or else minus the square of the distance within which light stops growing.
            float shade = mix(1.0, smoothstep(-0.15, 0.45, toLamp.y), max(lampPlace[i].w, 0.0));
        #ifdef BAKED
            diffuse = 1.0 - max(lampColor[i].w, 0.0);
        #else
            diffuse = 1.0;
        #endif
            return lampColor[i].rgb * (shade / (0.6 + max(squared, -lampPlace[i].w) * 0.30));
        }

        """;

    /// <summary>For the fragments of the high quality.</summary>
    public const string PixelLight = """
        uniform vec3 torchPlace;
        uniform vec3 torchAim;
        uniform vec3 torchColor;
        uniform mat4 sunMatrix;
        uniform float shadowStrength;
        uniform sampler2D shadowMap;

        in vec4 tint; // its alpha: how open to the sky

        // Baked into a level's vertices: the moon's shadow, and the light of static lamps.
        float sunShare = 1.0;
        vec3 staticLight = vec3(0.0);

        // Of a shadow that a figure casts.
        float castShade = 0.0;

        vec3 applyFog(vec3 color)
        {
            vec4 fog = fogAt(toEye);
            return color * fog.a + fog.rgb;
        }

        float fogShare() { return 1.0 - fogAt(toEye).a; }

        // Shadow lookup with 3x3 PCF, weighted as a quadratic B-spline: soft, and without steps.
        float sunVisible(vec3 n)
        {
        #ifdef BAKED
            // Places cast nothing into the map, so they cannot shade themselves. A bias would cut the shadows of what is near them to dots.
            vec3 spot = (sunMatrix * vec4(place, 1.0)).xyz * 0.5 + 0.5;
            const float bias = 0.0;
        #else
            vec3 spot = (sunMatrix * vec4(place + n * (0.04 + 0.06 * (1.0 - abs(dot(n, sunDirection)))), 1.0)).xyz * 0.5 + 0.5;
            const float bias = 0.0015;
        #endif
            vec2 border = abs(spot.xy - 0.5);
            if (shadowStrength <= 0.0 || max(border.x, border.y) > 0.495) return 1.0;
            vec2 texel = spot.xy * float(textureSize(shadowMap, 0).x), off = fract(texel) - 0.5;
            ivec2 middle = ivec2(texel);
            float depth = spot.z - bias;
            vec2 before = 0.5 * (0.5 - off) * (0.5 - off), at = 0.75 - off * off, after = 0.5 * (0.5 + off) * (0.5 + off);
            vec3 across = vec3(before.x, at.x, after.x), along = vec3(before.y, at.y, after.y);
            float visible = 0.0, nearest = 1.0;

            // A software renderer walks through a branch that no pixel takes, but it leaves a loop. One of constant length would be unrolled.
            int y = 0, rows = shadowStrength > 0.0 ? 3 : 1;
            do
            {
                ivec2 left = middle + ivec2(-1, y - 1);
                vec3 row = vec3(
                    texelFetch(shadowMap, left, 0).r,
                    texelFetch(shadowMap, left + ivec2(1, 0), 0).r,
                    texelFetch(shadowMap, left + ivec2(2, 0), 0).r);
                visible += dot(step(depth, row), across) * along[y];
                nearest = min(nearest, min(row.x, min(row.y, row.z)));
                y++;
            }
            while (y < rows);

            // Fainter the farther away what casts it is: a head's shadow must not look like a stain where a roof hides that of the feet.
            float fade = max(smoothstep(0.40, 0.49, max(border.x, border.y)), 0.55 * smoothstep(0.01, 0.07, spot.z - nearest));
            return mix(1.0, mix(visible, 1.0, fade), shadowStrength);
        }

        // Blinn-Phong.
        float specular(vec3 n, vec3 view, vec3 toLight, float hardness)
        {
            return pow(max(dot(n, normalize(toLight + view)), 0.0), hardness);
        }

        // Returns diffuse light; specular goes to "shine".
        vec3 lightAt(vec3 n, vec3 view, float hardness, out vec3 shine)
        {
            float sun = max(dot(n, sunDirection), 0.0) * sunShare, visible = 1.0, lampShare = 1.0;
            vec3 sky = mix(groundLight, skyLight, n.y * 0.5 + 0.5) * tint.a, light = staticLight;
            if (sun > 0.0)
            {
                visible = sunVisible(n);
        #ifndef SKINNED
                castShade = (1.0 - visible) * smoothstep(0.0, 0.2, sun) * smoothstep(0.3, 1.0, sunShare);
                lampShare = 1.0 - 0.65 * castShade;
        #endif
            }

            shine = sunColor * (sun * visible * specular(n, view, sunDirection, hardness));
            for (int i = 0; i < lamps; i++)
            {
                vec3 toLamp;
                float diffuse;
                vec3 strength = lampAt(i, place, toLamp, diffuse);
                light += strength * (max(dot(n, toLamp), 0.0) * mix(tint.a, 1.0, 0.4) * diffuse);
                shine += strength * (specular(n, view, toLamp, hardness) * glossOf(i) * lampShare);
            }

        #ifdef SKINNED
            light += sunColor * (sun * visible) + sky;
        #else
            // A cast shadow takes some of the sky's and the lamps' light too, and what is left has the sky's colour: in that of the lamps
            // it would look like a stain. But where a warm lamp is much brighter than the sky, that would be a coloured line on the ground.
            vec3 moonlight = sunColor * sun, all = light + sky + moonlight;
            float left = brightness(light * lampShare + sky * (1.0 - 0.38 * castShade) + moonlight * visible);
            float share = left / max(brightness(all), 0.0001);
            light = mix(all * share, skyLight * (left / max(brightness(skyLight), 0.0001)), castShade * 0.4);
            light = min(light, all * mix(share, 1.0, 0.3));
        #endif

            vec3 offset = torchPlace - place;
            float squared = dot(offset, offset);
            vec3 toTorch = offset * inversesqrt(squared);
            vec3 beam = torchColor * (smoothstep(0.80, 0.975, dot(-toTorch, torchAim)) / (1.0 + sqrt(squared) * 0.24));
            light += beam * max(dot(n, toTorch), 0.0);
            shine += beam * (specular(n, view, toTorch, hardness) * 0.5);
            return light;
        }

        // Bump mapping from screen-space derivatives of the height.
        vec3 bumped(vec3 n, float height, float depth)
        {
            vec3 dx = dFdx(place), dy = dFdy(place);
            vec3 r1 = cross(dy, n), r2 = cross(n, dx);
            float area = dot(dx, r1);
            vec3 slope = sign(area) * (dFdx(height) * r1 + dFdy(height) * r2);
            float nearness = clamp(1.3 - length(toEye) * 0.08, 0.0, 1.0);
            return normalize(abs(area) * n - slope * depth * nearness);
        }

        """;

    /// <summary>
    /// The player's torch, at low quality. Its edge is soft enough for vertices. Only what mirrors sharply has it for each pixel.
    /// </summary>
    public const string Torch = """
        uniform vec3 torchColor;

        void addTorch(vec4 toTorch, vec3 n, vec3 ray, float hardness, inout vec3 light, inout vec3 shine)
        {
            float nearness = inversesqrt(dot(toTorch.xyz, toTorch.xyz));
            vec3 beam = torchColor * (smoothstep(0.80, 0.975, toTorch.w * nearness) * nearness / (nearness + 0.24));
            light += beam * (max(dot(n, toTorch.xyz), 0.0) * nearness);
            shine += beam * (lobe(max(dot(ray, toTorch.xyz), 0.0) * nearness, hardness) * 0.5);
        }

        """;

    /// <summary>
    /// For the vertices of the low quality: all light that changes slowly. They are close enough together: flat faces are cut
    /// into cells of a metre for their baked light, and sculpted meshes have a vertex for every few pixels.
    /// </summary>
    public const string VertexLight = """
        uniform vec3 torchPlace;
        uniform vec3 torchAim;
        out vec4 fog;
        out vec3 steadyLight;
        out vec3 steadyShine;
        out vec4 toTorch; // w is its component along the beam
        #ifdef SHARP
        out vec3 toLamp[4];
        out vec3 lampShine[4];
        #endif

        void lightVertex(vec3 n, float sunShare, float hardness)
        {
            vec3 ray = reflect(normalize(-toEye), n);
            vec3 sun = sunColor * (max(dot(n, sunDirection), 0.0) * sunShare);
            steadyLight = sun + mix(groundLight, skyLight, n.y * 0.5 + 0.5) * tint.a;
            steadyShine = sun;
        #ifndef SHARP
            steadyShine *= lobe(max(dot(ray, sunDirection), 0.0), hardness);
        #endif
            for (int i = 0; i < lamps; i++)
            {
                vec3 direction;
                float diffuse;
                vec3 strength = lampAt(i, place, direction, diffuse);
                steadyLight += strength * (max(dot(n, direction), 0.0) * mix(tint.a, 1.0, 0.4) * diffuse);
        #ifdef SHARP
                toLamp[i] = lampPlace[i].xyz - place;
                lampShine[i] = strength * glossOf(i);
        #else
                steadyShine += strength * (lobe(max(dot(ray, direction), 0.0), hardness) * glossOf(i));
        #endif
            }

        #ifdef HANDED_ON
            handOn();
        #endif
            toTorch.xyz = torchPlace - place;
            toTorch.w = -dot(toTorch.xyz, torchAim);
        #ifndef SHARP
            addTorch(toTorch, n, ray, hardness, steadyLight, steadyShine);
        #endif
            fog = fogAt(toEye);
        }

        """;

    /// <summary>For the fragments of the low quality. What mirrors sharply gets the highlights of each light; the rest is interpolated.</summary>
    public const string InterpolatedLight = """
        const float castShade = 0.0; // no figure casts a shadow
        in vec4 tint;
        in vec4 fog;
        in vec3 steadyLight;
        in vec3 steadyShine;
        in vec4 toTorch;
        #ifdef SHARP
        uniform vec3 sunDirection;
        in vec3 toLamp[4];
        in vec3 lampShine[4];
        #endif

        vec3 applyFog(vec3 color) { return color * fog.a + fog.rgb; }

        float fogShare() { return 1.0 - fog.a; }

        // Phong, which saves a square root for each light.
        vec3 lightAt(vec3 n, vec3 view, float hardness, out vec3 shine)
        {
            vec3 ray = reflect(-view, n), light = steadyLight;
            shine = steadyShine;
            hardness *= 0.25;
        #ifdef SHARP
            shine *= lobe(max(dot(ray, sunDirection), 0.0), hardness);
            for (int i = 0; i < 4; i++)
            {
                shine += lampShine[i] * lobe(max(dot(ray, toLamp[i]), 0.0) * inversesqrt(dot(toLamp[i], toLamp[i])), hardness);
            }
            addTorch(toTorch, n, ray, hardness, light, shine);
        #endif
            return light;
        }

        vec3 bumped(vec3 n, float height, float depth) { return n; }

        """;
}
