namespace SableFen.Engine.Shaders;

internal static class LightingShaders
{
    /// <summary>Sky, fog and ACES tone mapping. The fog takes the colour of the sky behind it, so nothing ends in a hard edge.</summary>
    public const string Atmosphere = """
        uniform vec3 eye;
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

        vec3 applyFog(vec3 color, vec3 place)
        {
            vec3 offset = place - eye;
            float far = length(offset), thick = far * fogDensity;
        #ifdef SKINNED
            thick *= 0.75; // targets stand out of the fog sooner than what is around them
        #endif
        #ifdef DETAILED
            float clear = exp(-pow(thick, 1.6));
        #else
            float clear = fading(thick * sqrt(thick));
        #endif
            return mix(mix(skyAt(offset / far), fogColor.rgb, fogColor.a), color, clear);
        }

        vec3 toneMap(vec3 color)
        {
            color *= exposure;
            color = color * (2.51 * color + 0.03) / (color * (2.43 * color + 0.59) + 0.14);
            return toGamma(clamp(color, 0.0, 1.0));
        }

        """;

    public const string Light = """
        uniform vec3 sunDirection;
        uniform vec3 sunColor;
        uniform vec3 skyLight;
        uniform vec3 groundLight;
        uniform vec3 rimColor;
        uniform vec3 torchPlace;
        uniform vec3 torchAim;
        uniform vec3 torchColor;
        uniform vec4 lampPlace[6];
        uniform vec4 lampColor[6];
        uniform mat4 sunMatrix;
        uniform float shadowStrength;
        uniform sampler2D shadowMap;

        // Baked into a level's vertices: static point lights and the moon's shadow.
        float bakedAmount = 0.0;
        float sunShare = 1.0;

        // Dynamic lights come first. Unused slots are black: a constant loop count is faster than a uniform.
        #ifdef DETAILED
        const int lamps = 6;
        #elif defined(BAKED) && !defined(WET)
        const int lamps = 2;
        #else
        const int lamps = 4;
        #endif

        // Shadow lookup with 2x2 PCF.
        float sunVisible(vec3 place, vec3 n)
        {
        #ifdef DETAILED
            vec3 spot = (sunMatrix * vec4(place + n * (0.03 + 0.05 * (1.0 - abs(dot(n, sunDirection)))), 1.0)).xyz * 0.5 + 0.5;
            vec2 border = abs(spot.xy - 0.5);
            if (shadowStrength <= 0.0 || max(border.x, border.y) > 0.495) return 1.0;
            vec2 texel = spot.xy * 1024.0 - 0.5;
            vec2 share = fract(texel);
            vec2 corner = (floor(texel) + 0.5) / 1024.0;
            float depth = spot.z - 0.0015;
            vec4 lit = vec4(
                step(depth, texture(shadowMap, corner).r),
                step(depth, texture(shadowMap, corner + vec2(1.0, 0.0) / 1024.0).r),
                step(depth, texture(shadowMap, corner + vec2(0.0, 1.0) / 1024.0).r),
                step(depth, texture(shadowMap, corner + vec2(1.0, 1.0) / 1024.0).r));
            vec2 rows = mix(lit.xz, lit.yw, share.x);
            float visible = smoothstep(0.15, 0.85, mix(rows.x, rows.y, share.y));
            float fade = smoothstep(0.40, 0.49, max(border.x, border.y));
            return mix(1.0, mix(visible, 1.0, fade), shadowStrength);
        #else
            return 1.0;
        #endif
        }

        // Specular: Blinn-Phong, or Phong at low quality, which saves a square root per light.
        float specular(vec3 n, vec3 view, vec3 toLight, float hardness)
        {
        #ifdef DETAILED
            return lobe(max(dot(n, normalize(toLight + view)), 0.0), hardness);
        #else
            return lobe(max(dot(reflect(-view, n), toLight), 0.0), hardness * 0.25);
        #endif
        }

        // Returns diffuse light; specular goes to "shine".
        vec3 lightAt(vec3 place, vec3 n, vec3 view, float open, float hardness, out vec3 shine)
        {
            float sun = max(dot(n, sunDirection), 0.0) * sunShare;
            if (sun > 0.0) sun *= sunVisible(place, n);
            vec3 light = sunColor * sun + mix(groundLight, skyLight, n.y * 0.5 + 0.5) * open;
            shine = sunColor * sun * specular(n, view, sunDirection, hardness);
            for (int i = 0; i < lamps; i++)
            {
                vec3 offset = lampPlace[i].xyz - place;
                float squared = dot(offset, offset);
                vec3 toLamp = offset * inversesqrt(squared);
                // w is 1 for lamps that shine down only, or else minus the square of the distance within which light stops growing.
                float shade = mix(1.0, smoothstep(-0.15, 0.45, toLamp.y), max(lampPlace[i].w, 0.0));
                vec3 strength = lampColor[i].rgb * (shade / (0.6 + max(squared, -lampPlace[i].w) * 0.30));
        #if !defined(DETAILED) && defined(BAKED) && !defined(WET)
                strength *= 1.0 - lampColor[i].w;
                light += strength * (max(dot(n, toLamp), 0.0) * mix(open, 1.0, 0.4));
        #else
                light += strength * (max(dot(n, toLamp), 0.0) * mix(open, 1.0, 0.4) * (1.0 - bakedAmount * lampColor[i].w));
                shine += strength * specular(n, view, toLamp, hardness);
        #endif
            }

            vec3 offset = torchPlace - place;
            float squared = dot(offset, offset);
            vec3 toTorch = offset * inversesqrt(squared);
            vec3 beam = torchColor * (smoothstep(0.80, 0.975, dot(-toTorch, torchAim)) / (1.0 + sqrt(squared) * 0.24));
            light += beam * max(dot(n, toTorch), 0.0);
            shine += beam * (specular(n, view, toTorch, hardness) * 0.5);
            return light;
        }

        // Bump mapping from screen-space derivatives of the height.
        vec3 bumped(vec3 n, vec3 place, float height, float depth)
        {
        #ifdef DETAILED
            vec3 dx = dFdx(place), dy = dFdy(place);
            vec3 r1 = cross(dy, n), r2 = cross(n, dx);
            float area = dot(dx, r1);
            vec3 slope = sign(area) * (dFdx(height) * r1 + dFdy(height) * r2);
            float nearness = clamp(1.3 - length(eye - place) * 0.08, 0.0, 1.0);
            return normalize(abs(area) * n - slope * depth * nearness);
        #else
            return n;
        #endif
        }

        """;
}
