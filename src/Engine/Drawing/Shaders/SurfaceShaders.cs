/*
 * Holds the GLSL text for painted models, textured level surfaces, unlit pictures and laid-on
 * shade. The fragment shaders follow one path: they mix an albedo from textures and vertex data,
 * get light and highlights from lightAt, add reflections, and end with applyFog and then toneMap.
 * These functions come from the pieces in LightingShaders, which must stand before this text. The
 * vertex pieces each define finish(), which reads and changes the vertex's values after they have
 * been filled in. Reflection, Puddle and Mirrored are shared by Surface and QuickSurface and rely
 * on names that those declare. Defines such as CHANGED, WET, GLASS, BAKED and SHARP choose the
 * branches.
 */
namespace SableFen.Engine.Shaders;

/// <summary>One fragment shader for each <see cref="ShaderKind"/>.</summary>
internal static class SurfaceShaders
{
    /// <summary>
    /// Only the argument is normalized, not the normal itself: Painted measures the length of the
    /// interpolated one to find skin stretched between bones, and needs it as it came. The sun's
    /// share is 1, as paint holds blood, gloss, weave and wear here and no baked shadow. The
    /// exponent runs from 2 at no gloss to 18 at full gloss, about a quarter of the 8 to 70 in
    /// Painted, because the low quality uses Phong's reflected ray, whose highlights are wider than
    /// Blinn-Phong's at half the angle. Whoever changes one range should change the other, or gloss
    /// will differ between the qualities.
    /// </summary>
    public const string QuickPaintedVertex = "void finish() { lightVertex(normalize(normal), 1.0, mix(2.0, 18.0, paint.y)); }\n";

    /// <summary>
    /// Vertex data steer the layers: paint holds blood, gloss, weave (0 for skin, 1 for cloth) and
    /// wear; texCoord.x is grime, and a positive texCoord.y is rust. Below -0.5 the latter marks
    /// hair instead, and below -1.05 it thins hair out: at -1.5, strands go where the pattern's
    /// alpha is under 0.53. The layers are laid in the order wear, rust, grime, blood, peat, burns
    /// and ice, and each mixes over the last, so moving one changes what covers what. The burns
    /// read paint.y again rather than gloss, which blood has overwritten by then.
    /// </summary>
    public const string Painted = """
        in vec3 normal;
        in vec3 modelPlace;
        in vec3 modelNormal;
        in vec2 texCoord;
        in vec4 paint;
        out vec4 result;
        uniform sampler2D texture0;
        uniform vec4 tintOfAll;
        uniform vec4 detail;
        uniform vec4 cloth;
        uniform vec4 frozen;
        uniform vec4 burnt;
        uniform vec4 flash;
        uniform vec4 gone;
        #ifdef CHANGED
        uniform vec4 backlight;
        uniform vec4 soaked0;
        uniform vec4 soaked1;
        uniform vec4 soaked2;
        uniform vec4 torn;

        float soakedFrom(vec4 stump) { return 2.0 - 1.5 * length(modelPlace - stump.xyz) / max(stump.w, 0.0001); }
        #endif
        uniform vec4 outline;
        uniform vec4 pores;
        uniform vec4 face;
        uniform sampler2D faceMap;
        uniform vec3 fillColor;
        uniform vec3 rimColor;

        // Red: pores. Green: weave. Blue: blotches. Alpha: scratches.
        vec4 patternAt(vec3 p, vec3 n)
        {
        #ifdef DETAILED
            vec3 share = pow(abs(n), vec3(5.0));
            share /= share.x + share.y + share.z;
            return texture(texture0, p.zy) * share.x + texture(texture0, p.xz) * share.y + texture(texture0, p.xy) * share.z;
        #else
            // One lookup along the dominant axis: the patterns are too busy for the seams to show.
            n = abs(n);
            return texture(texture0, n.y > max(n.x, n.z) ? p.xz : n.x > n.z ? p.zy : p.xy);
        #endif
        }

        void main()
        {
            float bloodAmount = paint.x, gloss = paint.y, weave = paint.z, wear = paint.w;
            // Fine strands run from the crown down, round the head, and waver: straight and sharp ones would be the grain of a board.
        #ifdef SKINNED
            bool isHair = texCoord.y < -0.5;
        #else
            const bool isHair = false; // things have none, and a software renderer would look for it on each pixel
        #endif
            vec3 drawn = modelPlace;
            if (isHair)
            {
                drawn.xz = vec2(atan(modelPlace.x, modelPlace.z + 0.013) * 0.50 + 0.025 * sin(modelPlace.y * 36.0));
                drawn.y *= 0.12;
            }
            bool isLeftOut = false;
            vec4 pattern = patternAt(drawn * detail.x + detail.y, modelNormal);
            if (isHair) pattern.g = 0.18 + 0.64 * pattern.a;
        #ifdef SKINNED
            isLeftOut = -1.0 - texCoord.y > 0.05 + pattern.a * 0.85; // strand by strand, hair thins out
        #endif
        #ifdef CHANGED
            // Raw flesh and bone, which shine, keep their colours.
            float soak = max(soakedFrom(soaked0), max(soakedFrom(soaked1), soakedFrom(soaked2))) * step(gloss, 0.3);
            // Cloth drinks it: it creeps along the threads in tongues, and dries dark and dull.
            float broad = patternAt(modelPlace * detail.x * 0.45, modelNormal).b;
            soak += (broad - 0.5) * 1.8 * weave * smoothstep(0.0, 0.4, soak) * (1.0 - smoothstep(0.9, 1.5, soak));
            float drunk = weave * smoothstep(0.0, 0.2, soak - bloodAmount);
            bloodAmount = max(bloodAmount, min(soak, 1.5));
            float hem = modelPlace.x < 0.0 ? torn.x : torn.y;
            if (torn.z > 0.0)
            {
                // Of a skirt, what still hangs on one leg: a rag that ends in points, longest on the outside. Whole, it would be a tube around it.
                float below = torn.z - modelPlace.y + (broad - 0.5) * 0.07;
                float outwards = modelPlace.x * torn.w + (broad - 0.5) * 0.08;
                if (weave < 0.5 || below < 0.0 || outwards < 0.11 || below > 0.05 + outwards * 0.7 + (broad - 0.5) * 0.20) isLeftOut = true;
                soak = max(soak, 1.4 - below * 11.0);
                bloodAmount = max(bloodAmount, min(soak, 1.5));
            }
            if (hem > 0.0 && weave > 0.5)
            {
                // In rags, and slanting down to what still hangs around the other leg.
                float slant = torn.x * torn.y > 0.0 ? 0.0 : 6.0 * max(0.04 - abs(modelPlace.x), 0.0);
                float above = modelPlace.y - hem + slant + (broad - 0.5) * 0.10;
                if (above < 0.0) isLeftOut = true;
                soak = max(soak, 1.4 - above * 11.0);
                bloodAmount = max(bloodAmount, min(soak, 1.5));
            }
            float left = broad * 1.1 + pattern.a * 0.25 - gone.x * 1.4;
            if (gone.x > 0.0 && left < 0.0) isLeftOut = true;
        #endif
            vec3 base = tint.rgb;
        #ifdef SKINNED
            // Projected from the front in the bind pose, onto bare matte skin only. Premultiplied alpha.
            vec4 features = texture(faceMap, vec2(modelPlace.x - face.x, face.y - modelPlace.y) / face.z + 0.5, -0.7);
            features.a = min(features.a * clamp(length(toEye) * 0.3, 1.0, 1.5), 1.0); // far eyes are a pixel: darken them
            features *= step(face.w, modelPlace.z) * step(weave, 0.05) * step(gloss, 0.4);
            base = base * (1.0 - features.a) + features.rgb;
        #endif
            float grain = mix(0.5, mix(pattern.r, pattern.g, weave), mix(pores.x, 1.0, weave));
            vec3 albedo = toLight(base) * (0.1 + 1.8 * grain) * mix(vec3(1.0), cloth.rgb, weave) * tintOfAll.rgb;

            // Soft amounts from the vertices are thresholded against the patterns, which makes sharp, ragged masks.
            // What has run down is the blotches again, stretched; at low quality the hanging creases save that lookup.
        #ifdef DETAILED
            vec2 hanging = texture(texture0, vec2(modelPlace.x + modelPlace.z * 0.7, modelPlace.y * 0.14) * detail.x + detail.y).ba - 0.5;
        #else
            vec2 hanging = vec2((pattern.g - 0.5) * 1.3);
        #endif
            float runs = hanging.x;
            float blotches = pattern.b - 0.5, specks = pattern.a - 0.5;
            float worn = smoothstep(0.42, 0.55, wear * 1.25 + (pattern.a - 0.62) * 0.7);
            albedo = mix(albedo, vec3(0.40, 0.39, 0.37), worn * 0.8);
            float rust = smoothstep(0.50, 0.62, max(texCoord.y, 0.0) * (1.0 + blotches * 1.6 + runs * 1.2 + specks * 0.8));
            albedo = mix(albedo, mix(vec3(0.030, 0.012, 0.006), vec3(0.17, 0.055, 0.016), pattern.a), rust);
            float grime = smoothstep(0.15, 0.85, texCoord.x * (1.0 + blotches * 1.3 + runs * 1.5 + specks * 0.6));
            albedo *= mix(vec3(1.0), vec3(0.30, 0.25, 0.18), grime) * (0.4 + 0.6 * tint.a);
            float soaked = bloodAmount * (1.0 + blotches * 0.9 + mix(runs * 1.7, runs * 0.8 + hanging.y * 1.3, weave) + specks * 0.5);
        #ifdef CHANGED
            soaked = max(soaked, (soak - 0.6) * weave); // no clean threads at the end itself
        #endif
            // On skin it ends at an edge. Cloth drinks it, some threads more than others: it thins out, and folds and stripes show through.
            float thin = 0.04 + 0.30 * weave;
            float blood = max(smoothstep(0.47, 0.47 + thin, soaked + weave * (pattern.g - 0.5) * 0.35), smoothstep(0.50, 0.54, specks + min(bloodAmount * 1.1, 0.27) - 0.02));
            float wet = blood * smoothstep(0.70, 0.95, bloodAmount) * (1.0 - 0.8 * weave);
        #ifdef CHANGED
            wet *= 1.0 - drunk;
        #endif
            float dried = weave * smoothstep(0.55, 1.05, soaked);
            vec3 clot = mix(vec3(0.034, 0.005, 0.004), vec3(0.062, 0.003, 0.003), wet) * (grain * 1.6 + 0.2 + blotches)
                * mix(0.75 + 1.6 * hanging.y, 1.0 - 0.45 * dried, weave); // in streaks, thick and thin
            clot = mix(clot, albedo * vec3(0.30, 0.035, 0.030) + clot * 0.4, weave * (1.0 - dried) * 0.8);
            albedo *= mix(vec3(1.0), vec3(0.62, 0.36, 0.27), smoothstep(0.22, 0.47, soaked));
            albedo = mix(albedo, clot, blood * 0.96);
            gloss = mix(max(gloss, worn * 0.5) * (1.0 - max(rust, grime * 0.5)), 0.16 + 0.6 * wet, blood);
        #ifdef CHANGED
            albedo *= 1.0 - 0.4 * drunk * blood;
            if (gone.x > 0.0)
            {
                // It turns to wet peat from the holes outwards, and that crumbles.
                float peat = smoothstep(0.30, 0.06, left) * min(gone.x * 6.0, 1.0);
                albedo = mix(albedo, vec3(0.040, 0.028, 0.018) * (0.4 + 1.2 * pattern.a), peat);
                gloss = mix(gloss, 0.3, peat);
            }
            float charred = 0.0, crack = 0.0;
            if (burnt.x > 0.0)
            {
                // Patches as wide as a hand: finer ones are gravel from afar. Cloth is black or scorched, and burnt away in places; flesh is
                // cooked, or a crust with raw edges.
                float bare = isHair ? smoothstep(0.44, 0.50, broad) : max(1.0 - step(0.05, weave), smoothstep(0.71, 0.74, broad) * step(0.5, weave));
                float iron = smoothstep(0.0, 0.1, texCoord.y); // what can rust doesn't burn: its paint turns brown under soot
                charred = (1.0 - iron) * (1.0 - 1.2 * (1.0 - burnt.x) * smoothstep(0.35, 0.5, paint.y)); // teeth and bones stay paler
                float patches = broad + 0.12 * specks, crust = smoothstep(0.44, 0.48, patches) * (1.0 - smoothstep(0.68, 0.72, patches));
                crack = bare * charred * (1.0 - smoothstep(0.010, 0.035, abs(abs(patches - 0.58) - 0.12)));
                vec3 flesh = mix(vec3(0.026, 0.010, 0.007) * (0.5 + pattern.b), vec3(0.015, 0.012, 0.011), crust);
                vec3 scorched = mix(vec3(0.016, 0.015, 0.015), brightness(albedo) * vec3(0.17, 0.14, 0.12), smoothstep(0.50, 0.30, patches));
                float ash = clamp(normalize(normal).y * 1.2 - 0.2, 0.0, 1.0) * (0.3 + 0.4 * pattern.b);
                albedo = mix(albedo, mix(mix(scorched, flesh, bare), vec3(0.060, 0.057, 0.055), 0.45 * ash), charred);
                albedo = mix(albedo, vec3(0.070, 0.008, 0.005), crack);
                gloss = mix(mix(gloss, 0.12, charred), 0.45, crack);
                float soot = iron * (0.5 + 0.4 * smoothstep(0.30, 0.55, patches));
                albedo = mix(albedo, brightness(albedo) * vec3(1.2, 1.0, 0.85), 0.65 * iron);
                albedo = mix(albedo, vec3(0.014, 0.013, 0.012), soot);
                gloss *= 1.0 - 0.6 * soot;
            }
            if (frozen.x > 0.0)
            {
                float ice = smoothstep(1.0 - frozen.x, 1.3 - frozen.x, pattern.a * 0.5 + 0.5 * frozen.x);
                albedo = mix(albedo, vec3(0.26, 0.47, 0.62) * (0.7 + 0.6 * pattern.b), ice * 0.85);
                gloss = mix(gloss, 0.85, ice);
            }
        #endif

            vec3 view = normalize(toEye);
            float relief = grain + rust * specks * 0.3;
        #ifdef CHANGED
            relief += charred * (pattern.a * 0.2 - crack);
        #endif
            vec3 n = bumped(normalize(normal), relief, 0.0045 * (1.0 - gloss * 0.8));
            vec3 shine;
            vec3 light = lightAt(n, view, mix(8.0, 70.0, gloss), shine);
            // Blended normals may point away from the eye where skin is pulled from one bone to the next; that is no outline.
            float away = 1.0 - min(abs(dot(n, view)), 1.0), grazing = away * away * away;
        #ifdef SKINNED
            // Fill light from the eye takes over where the flashlight gives out, so that a target is never a black shape.
            light += fillColor * ((1.0 - away * 0.7) * min(0.15 + dot(toEye, view) * 0.11, 1.0));
        #endif
            // A soft shoulder: however near a flash or a fire is, the surface keeps its own colour.
            light *= inversesqrt(1.0 + dot(light, light) * 0.06);
            float rim = grazing * (0.18 + 0.32 * max(n.y + 0.25, 0.0)) * (0.4 + grain);
        #ifdef SKINNED
            // Between bones that have turned far apart, as under a raised arm, they are short, too.
            rim *= clamp(dot(normal, normal) * 5.0 - 4.0, 0.0, 1.0);
            rim *= isHair ? 0.25 : 1.0; // each lock of hair has edges of its own, which would be grey dots
        #endif
        #ifdef CHANGED
            rim *= max(1.0 - burnt.x * 1.6, 0.0); // around something black it would be the rim of a bowl
        #endif
            vec3 color = albedo * light + shine * (gloss * gloss * 0.6 * tint.a) + rim * rimColor * outline.x * tint.a;
        #ifdef DETAILED
            vec3 sky = skyAt(reflect(-view, n));
        #else
            vec3 sky = skyLow;
        #endif
            color += sky * (gloss * gloss * gloss * (0.15 + 1.1 * grazing) * tint.a);
        #ifdef CHANGED
            color += flash.rgb * flash.a * (0.25 + grazing);
        #endif
            color = applyFog(color);
        #ifdef CHANGED
            // Against the light, a figure stands dark before the fog, the darker the brighter that is, with a bright rim.
            vec3 air = applyFog(vec3(0.0)), own = color - air;
            float before = dot(air, vec3(1.0)) / max(dot(own, vec3(1.0)), 0.001);
            color = mix(color, own * max(1.0 - before, 0.4), min(backlight.x, 1.0));
            color += rimColor * (backlight.x * fogShare() * away * away * (0.25 + 0.50 * max(n.y + 0.3, 0.0)) * tint.a);
        #endif
            // Last: where neighbours are missing, slopes and mipmaps cannot be told.
            if (isLeftOut) discard;
            result = vec4(toneMap(color), tintOfAll.a);
        }
        """;

    /// <summary>
    /// The map holds only the upper half of the sphere; rays that point down are read at the
    /// horizon. Across, +z lies in the middle. Down, 1 - sqrt(up) gives the horizon the most rows:
    /// an up of 0.25 is already halfway to the top. Colours are stored as the root of half their
    /// value, so 0.5 reads as 0.5 and 1 as 2, and whatever fills the map must write them so. Alpha
    /// is the share of open sky, which is computed instead. A mirrorPlace.w of 0 or less means
    /// there is no map. belowWhite keeps a highlight's length under 0.71 and its hue unchanged.
    /// </summary>
    private const string Reflection = """
        uniform sampler2D mirrorMap;
        uniform vec4 mirrorPlace;

        // Parallax-corrected lookup in the reflection probe. Rough ground
        // samples a higher mip level.
        vec3 reflection(vec3 ray, float blur)
        {
            if (mirrorPlace.w <= 0.0) return skyAt(ray);
            vec3 direction = normalize(ray + (place - mirrorPlace.xyz) / mirrorPlace.w);
            float up = max(direction.y, 0.0);
            vec4 seen = textureLod(mirrorMap, vec2(atan(direction.x, direction.z) * 0.1591549 + 0.5, 1.0 - sqrt(up)), blur);
            return mix(seen.rgb * seen.rgb * 2.0, skyAt(ray), seen.a);
        }

        // A highlight on wet ground stays below white, or the stones would vanish in it.
        vec3 belowWhite(vec3 shine) { return shine * inversesqrt(1.0 + 2.0 * dot(shine, shine)); }

        """;

    /// <summary>
    /// How much of wet ground stands under water here: where the texture's broad hollows are, much enlarged, without its stones and joints.
    /// They are turned against the streets: the few texels of that mipmap have straight edges, and one right across the view looks like
    /// the end of the ground.
    /// </summary>
    private const string Puddle = """
        float broad = log2(float(textureSize(texture0, 0).x)) - 4.0;
        float low = textureLod(texture0, mat2(0.0462, 0.0299, -0.0299, 0.0462) * place.xz, broad).a * 0.65 + (1.0 - texel.a) * 0.35;
        float puddle = clamp(smoothstep(0.44, 0.56, low) * wetness.x + max(wetness.x - 1.0, 0.0), 0.0, 1.0); // 2 is open water
        """;

    /// <summary>
    /// What puddles and glass reflect, more at a grazing angle. The farther ground is from where the reflection map was captured, the more
    /// is it blurred: sharp outlines would lie where nothing has their shape.
    /// </summary>
    private const string Mirrored = """
        #ifdef WET
        float misplaced = distance(place, mirrorPlace.xyz) / max(mirrorPlace.w, 1.0);
        vec3 mirrored = reflection(reflect(-view, n), max((1.0 - puddle) * 3.5, 1.2 + misplaced * 3.0))
            * (mix(0.10, 0.95, puddle) * (0.06 + 0.94 * grazing * away) * tint.a);
        // It would colour a cast shadow. Grey must not be brighter than it in any channel, or the shadow shines.
        color += mix(mirrored, vec3(min(mirrored.r, min(mirrored.g, mirrored.b))), castShade * 0.8);
        #elif defined(GLASS)
        color += reflection(reflect(-view, n), 0.0) * ((0.12 + 0.9 * grazing) * (0.5 + texel.a));
        #endif
        """;

    /// <summary>
    /// The text is a constant joined from constants: in this raw string doubled braces insert a
    /// piece, and single ones are GLSL's own. Mirrored begins and ends with preprocessor
    /// directives, so it needs a line to itself. Puddle reads texel, place and wetness and declares
    /// puddle; Mirrored reads puddle, view, n, away, grazing and color, and the castShade that
    /// lightAt sets. So Puddle must stand after the texture lookup and before lightAt, and Mirrored
    /// after both and before the fog, which then covers reflections as well. Renaming any of these
    /// locals means doing so in QuickSurface too.
    /// </summary>
    public const string Surface =
        Reflection
        + $$"""
            in vec3 normal;
                in vec2 texCoord;
            in vec4 paint;
            out vec4 result;
            uniform sampler2D texture0;
            uniform vec4 tintOfAll;
            uniform vec4 wetness;
            uniform vec4 emission;
            uniform vec4 gloss;
            uniform vec4 baked;
            uniform vec4 grit;

            void main()
            {
                vec4 texel = texture(texture0, texCoord);
                vec3 albedo = toLight(texel.rgb) * toLight(tint.rgb) * 2.2 * tintOfAll.rgb;
            #ifdef WET
                if (grit.x > 0.0)
                {
                    // Close to the eye a texture runs out of detail, so the same one comes again, finer.
                    float near = clamp(1.2 - length(toEye) * 0.11, 0.0, 1.0) * grit.x;
                    float fine = texture(texture0, texCoord.yx * 7.3).g / 0.34;
                    albedo *= mix(1.0, 0.25 + 0.75 * fine * fine, near);
                }
            #endif
                vec3 view = normalize(toEye);
                vec3 flatNormal = normalize(normal);
            #ifdef GLASS
                vec3 n = flatNormal;
                albedo *= 0.35; // what is behind a pane is dark
            #else
                vec3 n = bumped(flatNormal, texel.a, 0.022);
            #endif
                float shineStrength = gloss.x * (0.4 + texel.a);
            #ifdef GLASS
                float hardness = 1200.0;
            #else
                float hardness = 24.0;
            #endif
            #ifdef WET
                {{Puddle}}
                n = normalize(mix(n, flatNormal, puddle * 0.93));
                albedo *= mix(1.0, 0.45, puddle);
                shineStrength = mix(0.30, 1.5, puddle);
                hardness = mix(26.0, 190.0, puddle);
            #endif

                vec3 shine;
            #ifdef BAKED
                sunShare = paint.a;
                staticLight = paint.rgb * paint.rgb * baked.y;
            #endif
                vec3 light = lightAt(n, view, hardness, shine);
                float away = 1.0 - max(dot(n, view), 0.0), grazing = away * away * away;
                vec3 highlight = belowWhite(shine * shineStrength);
            #ifdef WET
                highlight *= mix(0.12, 0.85, away * away); // whoever looks down into water sees its ground, not the lamps
            #endif
                vec3 color = albedo * (light + emission.x) + highlight;
            {{Mirrored}}
                result = vec4(toneMap(applyFog(color)), tintOfAll.a);
            }
            """;

    /// <summary>
    /// Does for each vertex what Surface does for each pixel, so QuickSurface must not repeat it:
    /// tint arrives there already linear and scaled, and emission is already in steadyLight. That
    /// addition has to follow lightVertex, which assigns steadyLight afresh. Overwriting tint.rgb
    /// is harmless to the lighting, which needs only its alpha. paint.rgb takes the root of baked.y
    /// because the fragment squares it: a baked.y of 4 doubles the stored value and makes the light
    /// four times as strong, as in Surface. The exponent of 6 is a quarter of the 24 used there, to
    /// suit Phong.
    /// </summary>
    public const string QuickSurfaceVertex = """
        uniform vec4 tintOfAll;
        uniform vec4 emission;
        uniform vec4 baked;

        void finish()
        {
            normal = normalize(normal);
        #ifdef BAKED
            lightVertex(normal, paint.a, 6.0);
        #else
            lightVertex(normal, 1.0, 6.0);
        #endif
            steadyLight += emission.x;
            tint.rgb = toLight(tint.rgb) * tintOfAll.rgb * 2.2;
            paint.rgb *= sqrt(baked.y);
        }

        """;

    /// <summary>The same surface at low quality: without bumps, and rough walls without highlights.</summary>
    public const string QuickSurface =
        Reflection
        + $$"""
            in vec3 normal;
                in vec2 texCoord;
            in vec4 paint;
            out vec4 result;
            uniform sampler2D texture0;
            uniform vec4 tintOfAll;
            uniform vec4 wetness;
            uniform vec4 gloss;

            void main()
            {
                vec4 texel = texture(texture0, texCoord);
                vec3 albedo = toLight(texel.rgb) * tint.rgb, view = normalize(toEye), shine;
            #ifdef WET
                {{Puddle}}
                albedo *= mix(1.0, 0.45, puddle);
                vec3 light = lightAt(normal, view, mix(26.0, 190.0, puddle), shine);
                shine *= mix(0.30, 1.5, puddle);
            #elif defined(GLASS)
                albedo *= 0.35;
                vec3 light = lightAt(normal, view, 1200.0, shine);
                shine *= gloss.x * (0.4 + texel.a);
            #else
                vec3 light = lightAt(normal, view, 24.0, shine);
                shine *= gloss.x * (0.4 + texel.a);
            #endif
            #ifdef BAKED
                light += paint.rgb * paint.rgb;
            #endif
            #ifdef SHARP
                vec3 n = normal;
                float away = 1.0 - max(dot(normal, view), 0.0), grazing = away * away * away;
            #endif
                vec3 color = albedo * light;
            #ifdef WET
                color += belowWhite(shine) * mix(0.12, 0.85, away * away); // as above: no lamps at the player's feet
            #elif defined(SHINY)
                color += belowWhite(shine);
            #endif
            {{Mirrored}}
                result = vec4(toneMap(applyFog(color)), tintOfAll.a);
            }
            """;

    /// <summary>
    /// Neither light, fog nor tone mapping is applied, so a texel under a white tint comes out just
    /// as it is stored. The alpha of tint is replaced by 1, since in lit shaders it tells how open
    /// a place is to the sky and would make shaded corners transparent here; only the texture and
    /// tintOfAll decide the opacity. The test is on their product: a texel of 0.015 passes on its
    /// own but is dropped at a tintOfAll.a of 0.5. Dropped pixels write no depth either, so empty
    /// parts of a picture don't hide what is drawn behind them later.
    /// </summary>
    public const string Unlit = """
        in vec4 tint;
        in vec2 texCoord;
        out vec4 result;
        uniform sampler2D texture0;
        uniform vec4 tintOfAll;

        void main()
        {
            result = texture(texture0, texCoord) * vec4(tint.rgb, 1.0) * tintOfAll;
            if (result.a < 0.01) discard;
        }
        """;

    /// <summary>
    /// Lifted off the ground towards the eye, by as much as setts and snow may rise above their plane: it stays where it is in the picture.
    /// </summary>
    public const string ShadeVertex = """
        out vec3 air;

        void finish()
        {
            air = toneMap(fogAt(toEye).rgb);
            place += toEye * clamp(0.03 / max(toEye.y, 0.2), 0.0, 0.15);
        }

        """;

    /// <summary>What is black has the colour of the air before it.</summary>
    public const string Shade = """
        in vec2 texCoord;
        in vec3 air;
        out vec4 result;
        uniform sampler2D texture0;

        void main() { result = vec4(air, texture(texture0, texCoord).a); }
        """;
}
