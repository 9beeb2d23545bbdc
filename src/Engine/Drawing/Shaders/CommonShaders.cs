namespace SableFen.Engine.Shaders;

/// <summary>
/// The building blocks every shader is put together from. DETAILED is defined on the high quality, and one more word for
/// each feature: on a software renderer, a branch that is not taken costs as much as one that is.
/// </summary>
internal static class CommonShaders
{
    public static string Header(bool detailed, ShaderFeatures features = ShaderFeatures.None)
    {
        string head = "#version 330\n" + (detailed ? "#define DETAILED\n" : "");
        foreach (ShaderFeatures feature in Enum.GetValues<ShaderFeatures>())
        {
            head +=
                feature != ShaderFeatures.None && features.HasFlag(feature)
                    ? $"#define {feature.ToString().ToUpperInvariant()}\n"
                    : "";
        }

        // Sharp reflections and highlights cannot be interpolated.
        return head + "#if defined(WET) || defined(GLASS)\n#define SHARP\n#endif\n" + Curves + Brightness;
    }

    private const string Brightness = "float brightness(vec3 color) { return dot(color, vec3(0.30, 0.59, 0.11)); }\n\n";

    // Cheap approximations of gamma, pow and exp, which are slow on a software renderer.
    private const string Curves = """
        vec3 toLight(vec3 c) { return c * (c * (c * 0.3053 + 0.6822) + 0.0125); }

        vec3 toGamma(vec3 c) { vec3 root = sqrt(c); return root * (1.15 - 0.15 * root); }

        float lobe(float x, float hardness)
        {
            x /= hardness * 0.25 * (1.0 - x) + x;
            x *= x;
            return x * x;
        }

        // 1 at 0, and fading towards nothing as exp(-x) does.
        float fading(float x)
        {
        #ifdef DETAILED
            return exp(-x);
        #else
            return 1.0 / (1.0 + x * (1.0 + x * (0.5 + x * 0.2)));
        #endif
        }

        """;

    /// <param name="finish">Defines a function of that name, which evaluates the light; none where each pixel does.</param>
    public static string Vertex(bool skinned, string finish = "") =>
        $$"""
            {{Attributes}}
            uniform mat4 camera;
            uniform vec3 eye;
            #ifdef SLENDER
            uniform float leastRadius;
            uniform float usualRadius;
            #endif
            out vec3 place;
            out vec3 toEye;
            out vec3 normal;
            out vec3 modelPlace;
            out vec3 modelNormal;
            out vec4 tint;
            out vec2 texCoord;
            out vec4 paint;
            {{(skinned ? Dyes : "")}}

            {{finish}}
            void main()
            {
                vec4 position = vec4(vertexPlace, 1.0);
                vec3 skinnedNormal = vertexNormal;
                {{(skinned ? Skinning : "")}}
                place = vec3(dot(model[0], position), dot(model[1], position), dot(model[2], position));
                toEye = eye - place;
                normal = vec3(dot(model[0].xyz, skinnedNormal), dot(model[1].xyz, skinnedNormal), dot(model[2].xyz, skinnedNormal));
                #ifdef SLENDER
                float growth = length(toEye) * leastRadius;
                place += normalize(normal) * growth;
                toEye *= 1.0 + growth / usualRadius; // Fog stands for what would be seen beside it in the same pixel.
                #endif
                modelPlace = vertexPlace;
                modelNormal = vertexNormal;
                tint = vertexTint;
                {{(skinned ? Dyeing : "")}}
                texCoord = vertexTexCoord;
                {{(skinned ? Thinning : "")}}
                paint = vertexPaint;
                {{(skinned ? Spilling : "")}}
                {{(finish == "" ? "" : "finish();")}}
                gl_Position = camera * vec4(place, 1.0);
            }
            """;

    /// <summary>Where a fragment is, for those that are lit.</summary>
    public const string PlaceInputs = "in vec3 place;\nin vec3 toEye;\n";

    public static string ShadowVertex(bool skinned) =>
        $$"""
            #version 330
            {{Attributes}}
            uniform mat4 camera;
            {{(skinned ? "uniform vec2 torn;" : "")}}

            void main()
            {
                vec4 position = vec4(vertexPlace, 1.0);
                vec3 skinnedNormal = vertexNormal;
                {{(skinned ? Tearing : "")}}
                {{(skinned ? Skinning : "")}}
                gl_Position = camera * vec4(dot(model[0], position), dot(model[1], position), dot(model[2], position), 1.0);
            }
            """;

    public const string ShadowFragment = "#version 330\nvoid main() { }";

    /// <summary>A full-screen quad at the far plane.</summary>
    public const string ScreenVertex = """
        #version 330
        layout(location = 0) in vec3 vertexPlace;
        out vec2 ndc;
        void main()
        {
            ndc = vertexPlace.xy;
            gl_Position = vec4(vertexPlace.xy, 1.0, 1.0);
        }
        """;

    private const string Attributes = """
        layout(location = 0) in vec3 vertexPlace;
        layout(location = 1) in vec3 vertexNormal;
        layout(location = 2) in vec4 vertexTint;
        layout(location = 3) in vec2 vertexTexCoord;
        layout(location = 4) in vec4 vertexPaint;
        layout(location = 5) in vec4 vertexBones;
        layout(location = 6) in vec4 vertexWeights;
        uniform vec4 model[3];
        uniform vec4 bones[192];
        """;

    private const string Dyes =
        "uniform vec4 dyedTop;\nuniform vec4 dyedLegs;\nuniform vec4 dyedHair;\nuniform vec4 dyedSkin;\n"
        + "uniform vec4 dyedCap;\nuniform vec4 waist;\nuniform vec4 neck;\n"
        + """
            uniform vec4 spilt;
            uniform vec4 splashed;

            float bloodFrom(vec4 stain)
            {
                vec2 away = vertexPlace.xy - stain.xy;
                return stain.z > 0.0 ? 0.85 - 0.65 * length(away / vec2(stain.z, away.y < 0.0 ? stain.w : stain.z * 0.8)) : 0.0;
            }
            """;

    // Hair is marked by its rust, cloth is woven through (a bib a little less than a shirt), and skin is neither woven nor glossy.
    private const string Dyeing = """
        vec4 dye = vertexTexCoord.y < -0.5 ? dyedHair
                : vertexPaint.z > 0.9 ? (vertexPlace.y > neck.x ? dyedCap : vertexPlace.y > waist.x && vertexPaint.z > 0.97 ? dyedTop : dyedLegs)
                : vertexPaint.z + vertexPaint.y < 0.2 ? dyedSkin : vec4(0.0);
            tint.rgb = mix(tint.rgb, dot(vertexTint.rgb, vec3(0.3, 0.6, 0.1)) * dye.rgb, dye.a);
        """;

    // On the front alone, and not on hair. So little of it as of a splash shows as drops.
    private const string Spilling = """
        float spill = max(max(bloodFrom(spilt), min(bloodFrom(splashed), 0.30)), 0.0);
            paint.x = max(paint.x, spill * smoothstep(0.0, 0.05, vertexPlace.z) * step(-0.5, vertexTexCoord.y));
        """;

    // A coarse LOD has too few vertices for the wisps of hair, and would lose whole beards with them.
    private const string Thinning = """
        #ifndef DETAILED
            texCoord.y = max(texCoord.y, -1.0 - clamp(1.6 - 0.4 * length(toEye), 0.2, 1.0));
        #endif
        """;

    // What was torn off casts no shadow: it is gathered up to the hem.
    private const string Tearing = "if (vertexPaint.z > 0.5) position.y = max(position.y, position.x < 0.0 ? torn.x : torn.y);";

    // Three rows a bone. Weights come as bytes, so their sum is only nearly 1.
    private const string Skinning = """
        ivec4 bone = ivec4(vertexBones + 0.5) * 3;
            vec4 weight = vertexWeights / dot(vertexWeights, vec4(1.0));
            vec4 x = bones[bone.x] * weight.x + bones[bone.y] * weight.y + bones[bone.z] * weight.z + bones[bone.w] * weight.w;
            vec4 y = bones[bone.x + 1] * weight.x + bones[bone.y + 1] * weight.y
                + bones[bone.z + 1] * weight.z + bones[bone.w + 1] * weight.w;
            vec4 z = bones[bone.x + 2] * weight.x + bones[bone.y + 2] * weight.y
                + bones[bone.z + 2] * weight.z + bones[bone.w + 2] * weight.w;
            skinnedNormal = vec3(dot(x.xyz, skinnedNormal), dot(y.xyz, skinnedNormal), dot(z.xyz, skinnedNormal));
            position = vec4(dot(x, position), dot(y, position), dot(z, position), 1.0);
        """;
}
